import { router } from "expo-router";
import { useTranslation } from "react-i18next";
import { ActivityIndicator, Text } from "react-native";
import { parseShareKey } from "@/cloud/share/parseShareIdFromUrl";
import { SHARE_ERROR_KEYS } from "@/cloud/share/resolveShareId";
import { Button } from "@/ui/Button";
import { MutedText } from "@/ui/MutedText";
import { ScreenBody } from "@/ui/screen/ScreenBody";
import { useRouteParams } from "@/ui/screen/useRouteParams";
import { useColors } from "@/ui/theme/theme";
import { useResolveShareLink } from "./useResolveShareLink";

/** Where a short link leads until it is known what was shared. */
export function ShareLinkScreen() {
  const { t } = useTranslation();
  const { text } = useColors();
  const { id = "", "#": fragment, k } = useRouteParams();
  const { status, retry } = useResolveShareLink(id, parseShareKey(fragment) ?? parseShareKey(k));
  return (
    <ScreenBody scroll={false} contentClassName="items-center justify-center gap-4 p-8">
      {status === "resolving" ? (
        <>
          <ActivityIndicator size="large" color={text} />
          <MutedText className="text-center">{t("shareLink.resolving")}</MutedText>
        </>
      ) : (
        <>
          <Text
            accessibilityRole="alert"
            accessibilityLiveRegion="polite"
            className="text-center text-base text-foreground"
          >
            {t(SHARE_ERROR_KEYS[status])}
          </Text>
          {status === "network" && <Button label={t("shareLink.retry")} onPress={retry} />}
          <Button
            variant={status === "network" ? "ghost" : "primary"}
            label={t("common.gotIt")}
            onPress={router.back}
          />
        </>
      )}
    </ScreenBody>
  );
}
