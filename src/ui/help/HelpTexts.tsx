import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";

interface HelpTextsProps {
  /** The fields' texts lie at "<prefix>.help.<field>.title" and ".body". */
  i18nNamespacePrefix: string;
  fieldKeys: readonly string[];
}

/** What a help sheet says about each field. */
export function HelpTexts({ i18nNamespacePrefix, fieldKeys }: HelpTextsProps) {
  const { t } = useTranslation();
  const translate = t as (key: string) => string;
  return (
    <View className="gap-4">
      {fieldKeys.map((field) => (
        <View key={field} className="gap-1">
          <Text className="text-[15px] font-semibold leading-5 text-foreground">
            {translate(`${i18nNamespacePrefix}.help.${field}.title`)}
          </Text>
          <Text className="text-sm leading-5 text-muted">
            {translate(`${i18nNamespacePrefix}.help.${field}.body`)}
          </Text>
        </View>
      ))}
    </View>
  );
}
