import { useState } from "react";
import { useTranslation } from "react-i18next";
import { GESTURE_ACTIONS } from "@/records/gestureActions";
import { ValueRow } from "@/ui/lists/ValueRow";
import { GestureActionSheet } from "./GestureActionSheet";

interface GestureActionRowProps {
  label: string;
  /** The key of what the gesture does. */
  value: string;
  onChange: (key: string) => void;
}

export function GestureActionRow({ label, value, onChange }: GestureActionRowProps) {
  const { t } = useTranslation();
  const [isOpen, setIsOpen] = useState(false);
  const action = GESTURE_ACTIONS.find(({ key }) => key === value);
  return (
    <>
      <ValueRow
        label={label}
        value={t(action?.labelKey ?? "settings.gestureActionNone")}
        onPress={() => setIsOpen(true)}
      />
      <GestureActionSheet
        visible={isOpen}
        title={label}
        value={value}
        onSelect={onChange}
        onClose={() => setIsOpen(false)}
      />
    </>
  );
}
