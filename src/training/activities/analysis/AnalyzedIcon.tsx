/*
 * Draws a violet sparkles icon inside an accessible view, whose translated label tells a screen
 * reader what the picture means.
 */
import Sparkles from "lucide-react-native/icons/sparkles";
import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { getTagColorHex } from "@/values/tagColors";

/** Marks an activity that has an AI analysis. */
export function AnalyzedIcon() {
  const { t } = useTranslation();
  return (
    <View accessible role="img" aria-label={t("trainingAnalysis.badge")}>
      <Sparkles size={16} color={getTagColorHex("violet")} />
    </View>
  );
}
