import EllipsisVertical from "lucide-react-native/icons/ellipsis-vertical";
import { type ReactNode, useRef } from "react";
import { useTranslation } from "react-i18next";
import { Pressable, View } from "react-native";
import { UnreadDot } from "@/ui/lists/UnreadDot";
import { AnimatedView } from "@/ui/theme/animated";
import { usePressScale } from "@/ui/theme/motion";
import { useColors } from "@/ui/theme/theme";
import { type MenuItem, type MenuRequest, useDropdownMenuHost } from "./DropdownMenuHost";

export interface DropdownMenuProps {
  items: readonly MenuItem[];
  /** Three dots without it. */
  trigger?: ReactNode;
  /** The edge that the menu shares with its trigger. */
  align?: MenuRequest["align"];
  /** "More actions" without it. */
  accessibilityLabel?: string;
  /** Spoken after the label: what is chosen. */
  value?: string;
  showDot?: boolean;
  onLongPress?: () => void;
  disabled?: boolean;
}

export function DropdownMenu({
  items,
  trigger,
  align = "right",
  accessibilityLabel,
  value,
  showDot = false,
  onLongPress,
  disabled = false,
}: DropdownMenuProps) {
  const { t } = useTranslation();
  const { text } = useColors();
  const { openMenu } = useDropdownMenuHost();
  const { style, ...pressHandlers } = usePressScale(0.9);
  const pressable = useRef<View>(null);
  const size = useRef({ width: 0, height: 0 });

  const open = () => {
    // `measureInWindow` leaves out the status bar's height, though the app draws behind it.
    pressable.current?.measure((_x, _y, width, height, x, y) => {
      const { current: laidOut } = size;
      openMenu({
        anchor: { x, y, width: width || laidOut.width, height: height || laidOut.height },
        items,
        align,
        trigger: pressable.current,
      });
    });
  };

  return (
    <Pressable
      ref={pressable}
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel ?? t("common.moreActions")}
      aria-valuetext={showDot ? t("common.unread") : value}
      // The long press works even while the menu is disabled.
      aria-disabled={disabled}
      hitSlop={12}
      onPress={disabled ? undefined : open}
      onLongPress={onLongPress}
      onLayout={({ nativeEvent }) => {
        size.current = nativeEvent.layout;
      }}
      {...pressHandlers}
      className={disabled ? "opacity-40" : ""}
    >
      <AnimatedView style={style}>
        {trigger ?? (
          <View className="h-11 w-11 items-center justify-center">
            <View>
              <EllipsisVertical size={22} color={text} />
              {showDot && <UnreadDot overlay />}
            </View>
          </View>
        )}
        {trigger && showDot ? <UnreadDot overlay /> : null}
      </AnimatedView>
    </Pressable>
  );
}
