import Check from "lucide-react-native/icons/check";
import { Pressable, Text, View } from "react-native";
import { useColors } from "@/ui/theme/theme";

interface ChoiceCardProps {
  label: string;
  description?: string;
  selected: boolean;
  onPress: () => void;
}

/**
 * One of several choices, which stand in a column:
 *
 *     <View role="radiogroup" className="gap-2">
 *       <ChoiceCard label={t("profile.sexMale")} selected={isMale} onPress={chooseMale} />
 *       <ChoiceCard label={t("profile.sexFemale")} selected={!isMale} onPress={chooseFemale} />
 *     </View>
 */
export function ChoiceCard({ label, description, selected, onPress }: ChoiceCardProps) {
  const { tabTint } = useColors();
  return (
    <Pressable
      role="radio"
      aria-checked={selected}
      onPress={onPress}
      className="min-h-12 flex-row items-center gap-3 rounded-control border border-input-border bg-input-bg px-4 py-3 active:opacity-70"
      style={selected && { borderColor: tabTint, backgroundColor: `${tabTint}18` }}
    >
      <View className="flex-1 gap-0.5">
        <Text
          className={`text-[15px] leading-5 ${selected ? "font-semibold text-tint" : "text-foreground"}`}
        >
          {label}
        </Text>
        {description ? <Text className="text-xs text-muted">{description}</Text> : null}
      </View>
      {selected && <Check size={18} color={tabTint} />}
    </Pressable>
  );
}
