import { Text, View } from "react-native";
import { localNumber } from "@/i18n/localNumber";
import { Badge } from "@/ui/lists/Badge";
import { Card } from "@/ui/lists/Card";
import { fmt1, roundWhole } from "@/values/numbers";

interface MacroSummaryTileProps {
  label: string;
  color: string;
  bgColor: string;
  /** The macro's part of the energy. */
  percent: number;
  value: number;
  unit?: string;
  /** Its place; by default two stand side by side in a wrapping row. */
  className?: string;
}

/** The amount of one macro and its part of the energy. */
export function MacroSummaryTile({
  label,
  color,
  bgColor,
  percent,
  value,
  unit = "g",
  className = "min-w-[47%] flex-1",
}: MacroSummaryTileProps) {
  return (
    <Card accessible padding="sm" className={className}>
      {/* A long name takes the whole line when letters are large. */}
      <View className="mb-2 flex-row flex-wrap items-center gap-x-0.5 gap-y-1">
        <View className="shrink flex-row items-center gap-1">
          <View className="h-2.5 w-2.5 rounded-full" style={{ backgroundColor: color }} />
          <Text numberOfLines={1} className="shrink text-[11px] leading-4 text-muted">
            {label}
          </Text>
        </View>
        <Badge
          size="large"
          label={`${roundWhole(percent)}%`}
          bgColor={bgColor}
          textColor={color}
          className="ml-auto"
        />
      </View>
      <Text className="text-[22px] font-bold leading-7 text-foreground">
        {localNumber(fmt1(value))}
        <Text className="text-sm font-normal text-muted">{` ${unit}`}</Text>
      </Text>
    </Card>
  );
}
