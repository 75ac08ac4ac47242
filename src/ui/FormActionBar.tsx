import { router } from "expo-router";
import ArrowLeft from "lucide-react-native/icons/arrow-left";
import ArrowRight from "lucide-react-native/icons/arrow-right";
import EllipsisVertical from "lucide-react-native/icons/ellipsis-vertical";
import type { ReactNode } from "react";
import { useTranslation } from "react-i18next";
import { Pressable, View } from "react-native";
import { Button } from "./Button";
import { darkenHex, useColors } from "./theme";

interface FormActionBarProps {
  mainLabel: string;
  onMain: () => void;
  mainLoading?: boolean;
  mainDisabled?: boolean;
  mainIcon?: ReactNode;
  /** #rrggbb in place of the accent, for the whole bar. */
  mainColor?: string;
  /** Shows a back button; a long press on it leaves for the tabs. */
  onBack?: () => void;
  backAccessibilityLabel?: string;
  /** Shows a button for further actions, joined to the main one. */
  onMore?: () => void;
  moreAccessibilityLabel?: string;
  onForward?: () => void;
  forwardDisabled?: boolean;
  forwardAccessibilityLabel?: string;
  size?: "md" | "lg";
  className?: string;
}

const SIZES = {
  md: { side: "w-10", more: "px-3", icon: 18 },
  lg: { side: "w-14", more: "px-5", icon: 22 },
};

/** The buttons that end a form or a sheet. */
export function FormActionBar({
  mainLabel,
  onMain,
  mainLoading,
  mainDisabled,
  mainIcon,
  mainColor,
  onBack,
  backAccessibilityLabel,
  onMore,
  moreAccessibilityLabel,
  onForward,
  forwardDisabled = false,
  forwardAccessibilityLabel,
  size = "lg",
  className = "",
}: FormActionBarProps) {
  const { t } = useTranslation();
  const colors = useColors();
  const barColor = mainColor ?? colors.tabTint;
  const { side, more, icon } = SIZES[size];
  const sideClassName = `${side} items-center justify-center rounded-control border active:opacity-70`;

  return (
    <View className={`flex-row items-stretch gap-2 ${className}`}>
      {onBack && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={backAccessibilityLabel ?? t("common.back")}
          onPress={onBack}
          onLongPress={leaveForTabs}
          hitSlop={2}
          className={sideClassName}
          style={{ borderColor: barColor }}
        >
          <ArrowLeft size={icon} color={barColor} />
        </Pressable>
      )}
      <View className="flex-1 flex-row items-stretch">
        <Button
          label={mainLabel}
          onPress={onMain}
          loading={mainLoading}
          disabled={mainDisabled}
          icon={mainIcon}
          color={mainColor}
          size={size}
          className={onMore ? "flex-1 rounded-r-none" : "flex-1"}
        />
        {onMore && (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={moreAccessibilityLabel ?? t("common.moreActions")}
            onPress={onMore}
            hitSlop={2}
            className={`items-center justify-center rounded-r-control active:opacity-70 ${more}`}
            style={{ backgroundColor: mainColor ? darkenHex(mainColor) : colors.tabTintDark }}
          >
            <EllipsisVertical size={icon} color="#ffffff" />
          </Pressable>
        )}
      </View>
      {onForward && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={forwardAccessibilityLabel ?? t("common.next")}
          onPress={onForward}
          disabled={forwardDisabled}
          hitSlop={2}
          className={`${sideClassName} ${forwardDisabled ? "opacity-50" : ""}`}
          style={{ borderColor: barColor }}
        >
          <ArrowRight size={icon} color={barColor} />
        </Pressable>
      )}
    </View>
  );
}

/** Whatever the stack held, the tabs are all that is left. */
function leaveForTabs() {
  if (router.canDismiss()) router.dismissAll();
  router.replace("/(tabs)");
}
