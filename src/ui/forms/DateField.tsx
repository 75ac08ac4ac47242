import { useTranslation } from "react-i18next";
import { dateTimePicker } from "@/platform/dateTimePicker";
import { dateFormat, isCalendarDate, todayISO, toLocale, toLocalISO } from "@/values/dates";
import { PickerField } from "./PickerField";

interface DateFieldProps {
  /** "YYYY-MM-DD"; what is no day of the calendar counts as no date. */
  value: string;
  onChange: (date: string) => void;
  minimumDate?: Date;
  maximumDate?: Date;
  placeholder?: string;
  label?: string;
  className?: string;
}

/**
 *     <DateField label={t("events.field.date")} value={date} onChange={setDate} />
 */
export function DateField({
  value,
  onChange,
  minimumDate,
  maximumDate,
  placeholder,
  ...fieldProps
}: DateFieldProps) {
  const { i18n } = useTranslation();
  const date = isCalendarDate(value) ? value : null;

  const pick = async () => {
    const picked = await dateTimePicker.pickDate({
      value: date ?? todayISO(),
      min: minimumDate && toLocalISO(minimumDate),
      max: maximumDate && toLocalISO(maximumDate),
    });
    if (picked) onChange(picked);
  };

  return (
    <PickerField
      {...fieldProps}
      text={date ? inWords(date, toLocale(i18n.language)) : placeholder}
      isEmpty={!date}
      onPress={pick}
    />
  );
}

const inWords = dateFormat({
  weekday: "short",
  day: "numeric",
  month: "long",
  year: "numeric",
});
