import { useTranslation } from "react-i18next";
import { Pressable, Text, View } from "react-native";
import { dateTimePicker } from "@/platform/dateTimePicker";
import { atLocalNoon, todayISO, toLocale, toLocalISO } from "@/values/dates";

export interface DateFieldProps {
  /** "YYYY-MM-DD"; what is no day of the calendar counts as no date. */
  value: string;
  onChange: (date: string) => void;
  minimumDate?: Date;
  maximumDate?: Date;
  placeholder?: string;
  label?: string;
  className?: string;
}

export function DateField({
  value,
  onChange,
  minimumDate,
  maximumDate,
  placeholder,
  label,
  className = "",
}: DateFieldProps) {
  const { i18n } = useTranslation();
  const date = isCalendarDate(value) ? value : null;
  const text = date ? inWords(date, toLocale(i18n.language)) : placeholder;

  const pick = async () => {
    const picked = await dateTimePicker.pickDate({
      value: date ?? todayISO(),
      min: minimumDate && toLocalISO(minimumDate),
      max: maximumDate && toLocalISO(maximumDate),
    });
    if (picked) onChange(picked);
  };

  return (
    <View>
      {label ? <Text className="mb-1.5 text-[13px] text-muted">{label}</Text> : null}
      <Pressable
        role="button"
        aria-label={[label, text].filter(Boolean).join(", ")}
        onPress={pick}
        className={`min-h-[50px] rounded-card border border-input-border bg-input-bg p-3 active:opacity-70 ${className}`}
      >
        <Text className={`text-[17px] leading-6 ${date ? "text-input-text" : "text-muted"}`}>
          {text}
        </Text>
      </Pressable>
    </View>
  );
}

/** Texts such as "2026-02-30" read as a day of the next month, or as none at all. */
function isCalendarDate(text: string): boolean {
  return /^\d{4}-\d{2}-\d{2}$/.test(text) && toLocalISO(atLocalNoon(text)) === text;
}

function inWords(date: string, locale: string): string {
  return atLocalNoon(date).toLocaleDateString(locale, {
    weekday: "short",
    day: "numeric",
    month: "long",
    year: "numeric",
  });
}
