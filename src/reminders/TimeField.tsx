import { dateTimePicker } from "@/platform/dateTimePicker";
import { PickerField } from "@/ui/forms/PickerField";
import { formatReminderTime } from "./reminderSubtitle";

interface TimeFieldProps {
  hour: number;
  minute: number;
  onChange: (hour: number, minute: number) => void;
  label?: string;
  className?: string;
}

export function TimeField({ hour, minute, onChange, ...fieldProps }: TimeFieldProps) {
  const pick = async () => {
    const picked = await dateTimePicker.pickTime({ hour, minute, is24Hour: true });
    if (picked) onChange(picked.hour, picked.minute);
  };
  return <PickerField {...fieldProps} text={formatReminderTime(hour, minute)} onPress={pick} />;
}
