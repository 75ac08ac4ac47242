import { Text, View } from "react-native";
import { Badge } from "@/ui/lists/Badge";
import { Card } from "@/ui/lists/Card";
import { SectionHeader } from "@/ui/lists/SectionHeader";

interface SummaryBadge {
  label: string;
  bg: string;
  color: string;
}

interface StackedSummaryCardProps {
  label: string;
  dominantBadge?: SummaryBadge;
  bigValue: string;
  bigUnit: string;
  secondaryBadge?: SummaryBadge;
  /** What the value is made of; the bar shows the shares. */
  segments: readonly { color: string; amount: number }[];
  className?: string;
}

/** One large figure over a bar of its parts. */
export function StackedSummaryCard({
  label,
  dominantBadge,
  bigValue,
  bigUnit,
  secondaryBadge,
  segments,
  className,
}: StackedSummaryCardProps) {
  const parts = segments.filter(({ amount }) => amount > 0);
  const sum = parts.reduce((total, { amount }) => total + amount, 0);
  return (
    <Card className={className}>
      <SectionHeader
        uppercase
        label={label}
        className="mb-1"
        action={dominantBadge && <SummaryBadge {...dominantBadge} />}
      />
      <View className="mb-3 flex-row flex-wrap items-center justify-between gap-x-3">
        <Text className="text-[40px] font-bold leading-[48px] text-foreground">
          {bigValue}
          <Text className="text-base font-normal text-muted">{` ${bigUnit}`}</Text>
        </Text>
        {secondaryBadge && <SummaryBadge {...secondaryBadge} />}
      </View>
      <View className="h-2 flex-row overflow-hidden rounded-full bg-border">
        {parts.map(({ color, amount }) => (
          <View key={color} style={{ width: `${(amount / sum) * 100}%`, backgroundColor: color }} />
        ))}
      </View>
    </Card>
  );
}

function SummaryBadge({ label, bg, color }: SummaryBadge) {
  return <Badge size="large" label={label} bgColor={bg} textColor={color} className="shrink" />;
}
