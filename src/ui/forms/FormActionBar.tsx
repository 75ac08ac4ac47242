import { router } from "expo-router";
import type { LucideIcon } from "lucide-react-native";
import ArrowLeft from "lucide-react-native/icons/arrow-left";
import ArrowRight from "lucide-react-native/icons/arrow-right";
import EllipsisVertical from "lucide-react-native/icons/ellipsis-vertical";
import type { ReactNode } from "react";
import { useTranslation } from "react-i18next";
import { Pressable, type PressableProps, View } from "react-native";
import { Button } from "@/ui/Button";
import { memoControl } from "@/ui/memoControl";
import { useCloseSheet } from "@/ui/overlays/useCloseSheet";
import { darkenHex } from "@/ui/theme/palette";
import { useColors } from "@/ui/theme/theme";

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
  size?: keyof typeof SIZES;
  className?: string;
}

const SIZES = {
  md: { side: "w-10", more: "px-3", icon: 18 },
  lg: { side: "w-14", more: "px-5", icon: 22 },
};

/**
 * The buttons that end a form or a sheet:
 *
 *     <FormActionBar
 *       mainLabel={t("common.save")}
 *       onMain={save}
 *       mainLoading={isSaving}
 *       onBack={router.back}
 *     />
 */
export const FormActionBar = memoControl(function FormActionBar({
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
  forwardDisabled,
  forwardAccessibilityLabel,
  size = "lg",
  className = "",
}: FormActionBarProps) {
  const { t } = useTranslation();
  const colors = useColors();
  const closeSheet = useCloseSheet();
  const barColor = mainColor ?? colors.tabTint;
  const { more, icon } = SIZES[size];

  return (
    <View className={`flex-row items-stretch gap-2 ${className}`}>
      {onBack && (
        <SideButton
          Icon={ArrowLeft}
          accessibilityLabel={backAccessibilityLabel ?? t("common.back")}
          onPress={onBack}
          onLongPress={() => {
            closeSheet();
            leaveForTabs();
          }}
          size={size}
          color={barColor}
        />
      )}
      <View className="flex-1 flex-row items-stretch">
        <Button
          label={mainLabel}
          // Without the event, which would be the first argument of a `save`.
          onPress={() => onMain()}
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
            // Not to the left, where the main button is.
            hitSlop={{ top: 4, bottom: 4, right: 6 }}
            className={`items-center justify-center rounded-r-control active:opacity-70 ${more}`}
            style={{ backgroundColor: mainColor ? darkenHex(mainColor) : colors.tabTintDark }}
          >
            <EllipsisVertical size={icon} color="#ffffff" />
          </Pressable>
        )}
      </View>
      {onForward && (
        <SideButton
          Icon={ArrowRight}
          accessibilityLabel={forwardAccessibilityLabel ?? t("common.next")}
          onPress={onForward}
          disabled={forwardDisabled}
          size={size}
          color={barColor}
        />
      )}
    </View>
  );
});

interface SideButtonProps extends PressableProps {
  Icon: LucideIcon;
  size: keyof typeof SIZES;
  color: string;
}

function SideButton({ Icon, size, color, disabled, ...pressableProps }: SideButtonProps) {
  const { side, icon } = SIZES[size];
  return (
    <Pressable
      {...pressableProps}
      accessibilityRole="button"
      disabled={disabled}
      hitSlop={4}
      className={`items-center justify-center rounded-control border active:opacity-70 ${side} ${disabled ? "opacity-50" : ""}`}
      style={{ borderColor: color }}
    >
      <Icon size={icon} color={color} />
    </Pressable>
  );
}

/** Whatever the stack held, the tabs are all that is left. */
function leaveForTabs() {
  if (router.canDismiss()) router.dismissAll();
  router.replace("/(tabs)");
}
