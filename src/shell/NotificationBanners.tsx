import X from "lucide-react-native/icons/x";
import { useSyncExternalStore } from "react";
import { useTranslation } from "react-i18next";
import { Pressable, Text, View } from "react-native";
import { logFailure } from "@/platform/logFailure";
import { notifications } from "@/platform/notifications/notifications";
import {
  type NotificationBanner,
  type NotificationBanners as ShownBanners,
  TAP_ACTION,
} from "@/platform/notifications/notifications.types";
import { HeaderIconButton } from "@/ui/header/HeaderIconButton";
import { useColors, useShadows } from "@/ui/theme/theme";

const MOST_AT_ONCE = 3;

/** Stands in for the phone's own notifications where there is no phone. */
export function NotificationBanners({ banners }: { banners: ShownBanners }) {
  const shown = useSyncExternalStore(banners.subscribe, banners.current);
  return (
    <View pointerEvents="box-none" className="absolute inset-x-3 top-3 gap-2">
      {shown.slice(0, MOST_AT_ONCE).map((banner) => (
        <Banner
          key={banner.identifier}
          banner={banner}
          respond={(action) =>
            banners.respond(banner.identifier, action).catch(logFailure("Answering a notification"))
          }
        />
      ))}
    </View>
  );
}

interface BannerProps {
  banner: NotificationBanner;
  respond: (action: string) => void;
}

function Banner({ banner: { identifier, content, actions }, respond }: BannerProps) {
  const { t } = useTranslation();
  const colors = useColors();
  const { raised } = useShadows();
  return (
    <View className="rounded-card bg-card p-3" style={raised}>
      <View className="flex-row items-start">
        <Pressable
          className="flex-1"
          accessibilityRole="button"
          onPress={() => respond(TAP_ACTION)}
        >
          <Text className="text-sm font-semibold text-foreground">{content.title}</Text>
          <Text className="text-sm text-foreground">{content.body}</Text>
        </Pressable>
        <View className="-mr-2 -mt-2">
          <HeaderIconButton
            compact
            icon={<X size={18} color={colors.sub} />}
            accessibilityLabel={t("common.close")}
            onPress={() => void notifications.dismiss(identifier)}
          />
        </View>
      </View>
      {actions.length > 0 && (
        <View className="mt-2 flex-row flex-wrap gap-x-6 gap-y-2">
          {actions.map(({ id, title }) => (
            <Pressable key={id} accessibilityRole="button" hitSlop={8} onPress={() => respond(id)}>
              <Text className="text-sm font-semibold text-tint">{title}</Text>
            </Pressable>
          ))}
        </View>
      )}
    </View>
  );
}
