import { Text, type TextInputProps, View } from "react-native";
import { TextField } from "@/ui/forms/TextField";

interface NumericFieldWithUnitProps extends TextInputProps {
  unit: string;
}

/** For whole numbers. It needs a spoken label. */
export function NumericFieldWithUnit({ unit, ...inputProps }: NumericFieldWithUnitProps) {
  return (
    <View className="flex-row items-center gap-1.5">
      <TextField
        keyboardType="number-pad"
        textAlign="right"
        selectTextOnFocus
        className="w-20 text-right font-semibold"
        {...inputProps}
      />
      <Text className="text-sm text-muted">{unit}</Text>
    </View>
  );
}
