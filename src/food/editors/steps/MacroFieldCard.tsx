import Info from "lucide-react-native/icons/info";
import type { RefObject } from "react";
import { useTranslation } from "react-i18next";
import { Pressable, Text, type TextInput, View } from "react-native";
import type { MACROS } from "@/ui/amounts/macroList";
import { TextField } from "@/ui/forms/TextField";
import { Badge } from "@/ui/lists/Badge";
import { Card } from "@/ui/lists/Card";
import { memoControl } from "@/ui/memoControl";
import { useColors } from "@/ui/theme/theme";
import { readAmount, roundWhole } from "@/values/numbers";

type FieldRef = RefObject<TextInput | null>;

interface MacroFieldCardProps {
  macro: (typeof MACROS)[number];
  /** Grams, as they were typed. */
  value: string;
  onChange: (value: string) => void;
  /** The energy that this macro is a share of. */
  totalKcal: number;
  disabled?: boolean;
  inputRef: FieldRef;
  /** The field that the keyboard goes on to. */
  nextRef?: FieldRef;
  /** Explains a share of 100 % and more. */
  onPressPercentInfo?: () => void;
  className?: string;
}

export const MacroFieldCard = memoControl(function MacroFieldCard({
  macro,
  value,
  onChange,
  totalKcal,
  disabled = false,
  inputRef,
  nextRef,
  onPressPercentInfo,
  className = "",
}: MacroFieldCardProps) {
  const { t } = useTranslation();
  const colors = useColors();
  const label = t(macro.labelKey);
  const color = colors[macro.colorKey];
  const share = totalKcal > 0 ? (readAmount(value) * macro.kcalPerGram) / totalKcal : 0;
  const percent = roundWhole(share * 100);

  return (
    <Card padding="sm" className={className}>
      {/* A long name takes the whole line when letters are large. */}
      <View className="flex-row flex-wrap items-center justify-between gap-1">
        <View className="shrink flex-row items-center gap-1.5">
          <View className="h-2.5 w-2.5 rounded-full" style={{ backgroundColor: color }} />
          <Text numberOfLines={1} className="shrink text-xs text-muted">
            {label}
          </Text>
        </View>
        <View className="flex-row items-center gap-1.5">
          {percent >= 100 && onPressPercentInfo ? (
            <Pressable
              accessibilityRole="button"
              accessibilityLabel={t("addEntry.help.macroPercentOver100.title")}
              hitSlop={8}
              onPress={onPressPercentInfo}
            >
              <Info size={16} color={colors.sub} />
            </Pressable>
          ) : null}
          <Badge
            size="large"
            label={`${percent}%`}
            textColor={color}
            bgColor={colors[macro.bgColorKey]}
          />
        </View>
      </View>
      <View className="mt-2 flex-row items-center gap-2">
        <TextField
          ref={inputRef}
          aria-label={label}
          value={value}
          onChangeText={onChange}
          placeholder="0"
          editable={!disabled}
          keyboardType="decimal-pad"
          returnKeyType={nextRef ? "next" : "done"}
          submitBehavior={nextRef ? "submit" : "blurAndSubmit"}
          onSubmitEditing={() => nextRef?.current?.focus()}
          className="min-w-0 flex-1 !text-xl font-semibold"
          style={disabled ? { backgroundColor: colors.cardDisabled } : undefined}
        />
        <Text className="text-sm text-muted">g</Text>
      </View>
    </Card>
  );
});
