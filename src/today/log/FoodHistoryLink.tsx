import { router } from "expo-router";
import ChevronRight from "lucide-react-native/icons/chevron-right";
import History from "lucide-react-native/icons/history";
import { useTranslation } from "react-i18next";
import { Pressable, Text } from "react-native";
import { Divider } from "@/ui/lists/Divider";
import { useColors } from "@/ui/theme/theme";

/** Ends the food of a day. A list without food leaves it under the divider of the activities. */
export function FoodHistoryLink({ hasDivider = true }: { hasDivider?: boolean }) {
  const { t } = useTranslation();
  const icon = { size: 16, color: useColors().sub };
  return (
    <>
      {hasDivider && <Divider className="mt-2" />}
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={t("today.viewFoodHistory")}
        onPress={() => router.navigate("/history")}
        className="min-h-12 flex-row items-center gap-2 py-3 active:opacity-60"
      >
        <History {...icon} />
        <Text className="flex-1 text-sm font-semibold text-muted">
          {t("today.viewFoodHistory")}
        </Text>
        <ChevronRight {...icon} />
      </Pressable>
    </>
  );
}
