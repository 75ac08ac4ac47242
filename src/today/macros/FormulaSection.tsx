import { Text, View } from "react-native";
import { SectionHeader } from "@/ui/lists/SectionHeader";
import { MutedText } from "@/ui/MutedText";

export interface Formula {
  label: string;
  /** In words. */
  formula: string;
  /** The formula with the user's numbers, or what is missing for that. */
  working?: string;
  result?: string;
  notes?: readonly (string | false)[];
}

/** Explains how one figure is worked out. */
export function FormulaSection({ label, formula, working, result, notes = [] }: Formula) {
  return (
    <View className="gap-1.5">
      <SectionHeader label={label} className="" />
      <Text className="text-sm leading-5 text-foreground">{formula}</Text>
      {working ? <MutedText>{working}</MutedText> : null}
      {result ? <Text className="text-xl font-bold text-tint">{result}</Text> : null}
      {notes.map((note) =>
        note ? (
          <MutedText key={note} size="fine">
            {note}
          </MutedText>
        ) : null,
      )}
    </View>
  );
}
