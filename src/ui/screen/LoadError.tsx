import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import { Button } from "@/ui/Button";

interface LoadErrorProps {
  /** Without it the database is to blame. */
  message?: string;
  onRetry: () => void;
}

/** Stands in the place of what could not be loaded. */
export function LoadError({ message, onRetry }: LoadErrorProps) {
  const { t } = useTranslation();
  return (
    <View className="items-start gap-3">
      <Text
        accessibilityRole="alert"
        accessibilityLiveRegion="polite"
        className="text-sm text-error"
      >
        {message ?? t("common.databaseFailed")}
      </Text>
      <Button size="sm" variant="secondary" label={t("common.tryAgain")} onPress={onRetry} />
    </View>
  );
}
