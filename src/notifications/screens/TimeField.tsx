import { Pressable, Text, View } from "react-native";
import { dateTimePicker } from "@/platform/dateTimePicker";
import { CARD_RADIUS } from "@/ui/theme";
import { formatReminderTime } from "./reminderSubtitle";

interface TimeFieldProps {
  hour: number;
  minute: number;
  onChange: (hour: number, minute: number) => void;
  label?: string;
  className?: string;
}

export function TimeField({ hour, minute, onChange, label, className = "" }: TimeFieldProps) {
  const text = formatReminderTime(hour, minute);
  const openPicker = async () => {
    const picked = await dateTimePicker.pickTime({ hour, minute, is24Hour: true });
    if (picked) onChange(picked.hour, picked.minute);
  };

  return (
    <View className={className}>
      {label ? <Text className="mb-1.5 text-[13px] text-muted">{label}</Text> : null}
      <Pressable
        role="button"
        aria-label={[label, text].filter(Boolean).join(", ")}
        onPress={openPicker}
        className="border border-input-border bg-input-bg p-3 active:opacity-70"
        style={{ borderRadius: CARD_RADIUS }}
      >
        <Text className="text-[17px] text-input-text">{text}</Text>
      </Pressable>
    </View>
  );
}
