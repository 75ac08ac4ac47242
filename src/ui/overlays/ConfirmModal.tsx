import { useState } from "react";
import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import { fitWords } from "@/ui/fitWords";
import { SwitchRow } from "@/ui/forms/SwitchRow";
import { AnimatedPressable } from "@/ui/theme/animated";
import { usePressScale } from "@/ui/theme/motion";
import type { ConfirmRequest } from "./confirm";
import { DialogFrame } from "./DialogFrame";

interface ConfirmModalProps extends ConfirmRequest {
  visible: boolean;
  /** With each new value the switch starts again from its default. */
  toggleKey?: number;
  /** Receives where the switch stands, false without one. */
  onConfirm: (toggled: boolean) => void;
  onCancel: () => void;
}

export function ConfirmModal({
  visible,
  title,
  message,
  confirmLabel,
  cancelLabel,
  destructive = true,
  toggle,
  toggleKey,
  onConfirm,
  onCancel,
}: ConfirmModalProps) {
  const { t } = useTranslation();
  const [moved, setMoved] = useState<{ key?: number; value: boolean } | null>(null);
  const isOn = moved && moved.key === toggleKey ? moved.value : (toggle?.defaultValue ?? false);

  return (
    <DialogFrame visible={visible} title={title} message={message} onDismiss={onCancel}>
      {toggle && (
        <SwitchRow
          className="mt-3"
          title={toggle.label}
          value={isOn}
          onValueChange={(value) => setMoved({ key: toggleKey, value })}
        />
      )}
      <View className={`flex-row gap-2.5 ${toggle ? "mt-5" : "mt-6"}`}>
        <DialogButton
          label={cancelLabel ?? t("common.cancel")}
          onPress={onCancel}
          className="border-border"
          textClassName="text-foreground"
        />
        <DialogButton
          label={confirmLabel ?? t("common.delete")}
          onPress={() => onConfirm(toggle ? isOn : false)}
          className={`border-transparent ${destructive ? "bg-danger-strong" : "bg-tint"}`}
          textClassName="text-white"
        />
      </View>
    </DialogFrame>
  );
}

interface DialogButtonProps {
  label: string;
  onPress: () => void;
  className: string;
  textClassName: string;
}

function DialogButton({ label, onPress, className, textClassName }: DialogButtonProps) {
  const { style, ...pressHandlers } = usePressScale(0.96);
  return (
    <AnimatedPressable
      accessibilityRole="button"
      onPress={onPress}
      {...pressHandlers}
      className={`flex-1 items-center justify-center rounded-[10px] border px-1 py-3.5 ${className}`}
      style={style}
    >
      <Text
        {...fitWords(label)}
        className={`text-center text-[15px] font-semibold leading-5 ${textClassName}`}
      >
        {label}
      </Text>
    </AnimatedPressable>
  );
}
