import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import { SectionHeader } from "@/ui/lists/SectionHeader";

/** What the user, or the training platform, wrote about an event or a session. */
export function DetailNotes({ text }: { text: string | undefined }) {
  const { t } = useTranslation();
  if (!text) return null;
  return (
    <View>
      <SectionHeader uppercase label={t("events.detail.notes")} />
      <Text className="text-sm leading-5 text-foreground">{text}</Text>
    </View>
  );
}
