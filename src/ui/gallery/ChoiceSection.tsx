import { useState } from "react";
import { View } from "react-native";
import { Chip } from "@/ui/forms/Chip";
import { ChoiceCard } from "@/ui/forms/ChoiceCard";
import { DateField } from "@/ui/forms/DateField";
import { SegmentedControl } from "@/ui/forms/SegmentedControl";
import { TagChipPicker } from "@/ui/forms/TagChipPicker";

const TIERS = [
  { value: "short", labelKey: "events.tier.short" },
  { value: "medium", labelKey: "events.tier.medium" },
  { value: "long", labelKey: "events.tier.long" },
  { value: "ultra", labelKey: "events.tier.ultra" },
] as const;

const TAGS = [
  { id: "breakfast", name: "Breakfast", color: "amber" },
  { id: "lunch", name: "Lunch", color: "green" },
  { id: "dinner", name: "Dinner", color: "indigo" },
  { id: "snack", name: "Snack", color: "teal" },
  { id: "dessert", name: "Dessert", color: "pink" },
];

export function ChoiceSection() {
  const [date, setDate] = useState("2026-12-17");
  const [tier, setTier] = useState<string>("medium");
  const [isChosen, setIsChosen] = useState(true);
  const [tagId, setTagId] = useState<string | null>("lunch");
  const [tagIds, setTagIds] = useState<string[]>([]);
  return (
    <View className="gap-4">
      <DateField label="Date" value={date} onChange={setDate} />
      <DateField value="2026-02-30" onChange={setDate} placeholder="Choose a date" />
      <SegmentedControl options={TIERS} value={tier} onChange={setTier} />
      <SegmentedControl options={TIERS.slice(0, 2)} value={tier} onChange={setTier} disabled />
      <View className="flex-row gap-2">
        <Chip label="Chosen" selected={isChosen} onPress={() => setIsChosen(!isChosen)} />
        <Chip label="Not chosen" selected={!isChosen} onPress={() => setIsChosen(!isChosen)} />
        <Chip label="Emphasized" selected={false} emphasize />
      </View>
      <View role="radiogroup" className="gap-2">
        <ChoiceCard
          label="Small"
          description="About 150 kcal less a day"
          selected={isChosen}
          onPress={() => setIsChosen(true)}
        />
        <ChoiceCard label="None" selected={!isChosen} onPress={() => setIsChosen(false)} />
      </View>
      <TagChipPicker tags={TAGS} value={tagId} onChange={setTagId} animateIn />
      <TagChipPicker tags={TAGS} multiValue={tagIds} onChangeMulti={setTagIds} />
    </View>
  );
}
