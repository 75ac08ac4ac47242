import { type Ref, useRef } from "react";
import { TextInput, type TextInputProps } from "react-native";
import { localNumber, plainNumber } from "@/i18n/localNumber";
import { useColors } from "@/ui/theme/theme";

interface TextFieldProps extends TextInputProps {
  ref?: Ref<TextInput>;
}

/** The look of the box, for what only stands in its place. */
export const fieldBox =
  "min-h-12 rounded-[10px] border border-input-border bg-input-bg px-3 py-2.5";

/**
 * The box that one types into. Without a `FormField` around it, it needs a spoken label.
 *
 * With a "decimal-pad" it holds a number, which always has a decimal point in `value` and
 * `onChangeText`, and is shown as the language writes it; it takes nothing else. A "number-pad" is for
 * whole numbers and for codes, which it frees of blanks.
 */
export function TextField({ className = "", value, onChangeText, ...inputProps }: TextFieldProps) {
  const { sub } = useColors();
  const isNumber = inputProps.keyboardType === "decimal-pad";
  const isDigits = inputProps.keyboardType === "number-pad";
  /**
   * The value, if it was typed with a comma. English shows "1,5" as "1.5". Two zeros later the box says
   * "1.500", but "1,500" was typed: fifteen hundred.
   */
  const typedWithComma = useRef<string>(null);
  const readNumber = (shown: string) => {
    const isCommaShownAsPoint = value === typedWithComma.current && !shown.includes(",");
    const typed = isCommaShownAsPoint ? shown.replace(".", ",") : shown;
    const number = plainNumber(typed);
    // A key that is refused changes nothing.
    if (number !== null) typedWithComma.current = typed.includes(",") ? number : null;
    return number;
  };
  const type = (text: string) => {
    if (!isNumber) return onChangeText?.(isDigits ? text.replace(/\s/g, "") : text);
    const number = readNumber(text);
    // The "1.2.3" of an old draft can be deleted letter by letter.
    const isRefused = number === null && plainNumber(value ?? "") !== null;
    if (!isRefused) onChangeText?.(number ?? text);
  };
  return (
    <TextInput
      placeholderTextColor={sub}
      textAlignVertical={inputProps.multiline ? "top" : "center"}
      className={`${fieldBox} text-[15px] text-input-text ${className}`}
      {...inputProps}
      value={isNumber && value ? localNumber(value) : value}
      onChangeText={type}
    />
  );
}
