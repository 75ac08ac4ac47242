import ChevronRight from "lucide-react-native/icons/chevron-right";
import { Pressable, Text, View } from "react-native";
import { useColors } from "@/ui/theme/theme";

interface ValueRowProps {
  label: string;
  value?: string;
  subtitle?: string;
  /** Label and value wrap, where else the value is cut off. */
  wholeValue?: boolean;
  onPress: () => void;
}

/**
 * A row that opens something. It fills the width of a card without padding:
 *
 *     <Card padding="none">
 *       <ValueRow label={t("profile.language")} value={language} onPress={openLanguages} />
 *       <Divider />
 *       <ValueRow label={t("notifications.reminders")} onPress={openReminders} />
 *     </Card>
 */
export function ValueRow({ label, value, subtitle, wholeValue = false, onPress }: ValueRowProps) {
  const { sub } = useColors();
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      className="min-h-12 flex-row items-center gap-3 p-4 active:opacity-70"
    >
      <View className={value && !wholeValue ? "max-w-[70%]" : "flex-1"}>
        <Text className="text-[15px] leading-5 text-foreground">{label}</Text>
        {subtitle ? <Text className="mt-0.5 text-xs text-muted">{subtitle}</Text> : null}
      </View>
      {value ? (
        <Text
          numberOfLines={wholeValue ? undefined : 1}
          className={`text-right text-sm text-muted ${wholeValue ? "max-w-[45%]" : "flex-1"}`}
        >
          {value}
        </Text>
      ) : null}
      <ChevronRight size={18} color={sub} />
    </Pressable>
  );
}
