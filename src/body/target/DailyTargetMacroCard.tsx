import { Text, View } from "react-native";
import { Card } from "@/ui/lists/Card";
import { Divider } from "@/ui/lists/Divider";
import { SectionHeader } from "@/ui/lists/SectionHeader";
import { MacroRow, type ResetLink } from "./MacroRow";
import { NumericFieldWithUnit } from "./NumericFieldWithUnit";

interface MacroTexts {
  label: string;
  caption?: string;
  kcalNote: string;
}

interface TypedMacro extends MacroTexts {
  value: string;
  onChangeText: (text: string) => void;
  reset?: ResetLink;
}

interface ShownMacro extends MacroTexts {
  valueText: string;
}

export interface DailyTargetMacroCardProps {
  sectionLabel: string;
  protein: TypedMacro;
  carbs: TypedMacro;
  fat: ShownMacro;
  fiber: ShownMacro;
  /** Whether the macros add up to the day's energy. */
  split: {
    label: string;
    statusText: string;
    statusColor: string;
    netText: string;
    totalNote: string;
  };
}

/** How the energy of a day is divided among the macros. */
export function DailyTargetMacroCard({
  sectionLabel,
  protein,
  carbs,
  fat,
  fiber,
  split,
}: DailyTargetMacroCardProps) {
  return (
    <View>
      <SectionHeader uppercase label={sectionLabel} />
      <Card className="py-2">
        <TypedMacroRow {...protein} />
        <TypedMacroRow {...carbs} />
        <MacroRow {...fat} />
        <MacroRow {...fiber} />
        <Divider className="my-2" />
        <View accessible className="flex-row items-center gap-3 py-2">
          <View className="flex-1">
            <Text className="text-[15px] leading-5 text-foreground">{split.label}</Text>
            <Text className="mt-0.5 text-xs" style={{ color: split.statusColor }}>
              {split.statusText}
            </Text>
            <Text className="text-xs text-muted">{split.netText}</Text>
          </View>
          <Text className="text-[15px] font-semibold text-foreground">{split.totalNote}</Text>
        </View>
      </Card>
    </View>
  );
}

function TypedMacroRow({ value, onChangeText, ...row }: TypedMacro) {
  return (
    <MacroRow
      {...row}
      field={
        <NumericFieldWithUnit
          unit="g"
          aria-label={row.label}
          value={value}
          onChangeText={onChangeText}
        />
      }
    />
  );
}
