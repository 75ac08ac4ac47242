import type { ReactNode } from "react";
import { Text, View } from "react-native";
import { RowTitle } from "@/ui/lists/RowTitle";
import { TextLink } from "@/ui/TextLink";

export interface ResetLink {
  label: string;
  onPress: () => void;
}

interface MacroRowProps {
  label: string;
  /** Where the amount comes from. */
  caption?: string;
  kcalNote: string;
  /** The input of an amount that the user sets. */
  field?: ReactNode;
  /** An amount that follows from the others. */
  valueText?: string;
  reset?: ResetLink;
}

export function MacroRow({ label, caption, kcalNote, field, valueText, reset }: MacroRowProps) {
  return (
    <View accessible={!field} className="min-h-16 flex-row items-center gap-3 py-2">
      <View className="flex-1">
        <RowTitle title={label} subtitle={caption} />
        {reset && (
          <TextLink
            tone="tint"
            textClassName="text-xs"
            // The row keeps its height when the link comes and goes.
            className="-mb-1 self-start"
            onPress={reset.onPress}
          >
            {reset.label}
          </TextLink>
        )}
      </View>
      <View className="items-end gap-0.5">
        {field ?? <Text className="text-[15px] font-semibold text-foreground">{valueText}</Text>}
        <Text className="text-xs text-muted">{kcalNote}</Text>
      </View>
    </View>
  );
}
