import { Fragment, type ReactNode } from "react";
import { Text, View } from "react-native";
import { Divider } from "@/ui/lists/Divider";
import { memoControl } from "@/ui/memoControl";
import { AnimatedPressable } from "@/ui/theme/animated";
import { usePressScale } from "@/ui/theme/motion";
import { BottomSheet } from "./BottomSheet";

export interface ActionSheetItem {
  label: string;
  /** Only needed where two may have the same label. */
  id?: string;
  icon: ReactNode;
  onPress: () => void;
  disabled?: boolean;
  destructive?: boolean;
  /** Whether it is the current choice, where the sheet offers several. */
  selected?: boolean;
  separatorBefore?: boolean;
}

interface ActionsSheetProps {
  visible: boolean;
  title?: string;
  actions: readonly ActionSheetItem[];
  onClose: () => void;
}

/**
 *     const actions = [{ label: t("common.edit"), icon: <Pencil size={20} />, onPress: edit }];
 *     <ActionsSheet visible={visible} title={dish.name} actions={actions} onClose={close} />
 */
export const ActionsSheet = memoControl(function ActionsSheet({
  visible,
  title,
  actions,
  onClose,
}: ActionsSheetProps) {
  return (
    <BottomSheet visible={visible} title={title} onClose={onClose} startAtEnd>
      {actions.map((action) => (
        <Fragment key={action.id ?? action.label}>
          {action.separatorBefore && <Divider className="my-1" />}
          <ActionRow
            {...action}
            onPress={() => {
              // A slow phone may get to a second tap only now.
              if (!visible) return;
              onClose();
              action.onPress();
            }}
          />
        </Fragment>
      ))}
    </BottomSheet>
  );
});

const ActionRow = memoControl(function ActionRow({
  label,
  icon,
  onPress,
  disabled = false,
  destructive,
  selected,
}: ActionSheetItem) {
  const { style, ...pressHandlers } = usePressScale(0.98);
  return (
    <AnimatedPressable
      accessibilityRole="button"
      aria-selected={selected}
      disabled={disabled}
      onPress={onPress}
      {...pressHandlers}
      className={`flex-row items-center gap-4 py-3 ${disabled ? "opacity-40" : ""}`}
      style={style}
    >
      <View className="h-9 w-9 items-center justify-center">{icon}</View>
      <Text
        className={`flex-1 text-[15px] font-semibold leading-5 ${destructive ? "text-danger-strong" : "text-foreground"}`}
      >
        {label}
      </Text>
    </AnimatedPressable>
  );
});
