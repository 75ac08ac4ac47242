import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import { FieldHelpSheet } from "@/ui/help/FieldHelpSheet";
import { MutedText } from "@/ui/MutedText";
import { TextLink } from "@/ui/TextLink";

/** Opens with the key "cutPhase". */
export function CutHelpSheet() {
  const { t } = useTranslation();
  return (
    <FieldHelpSheet
      sheetKey="cutPhase"
      titleKey="cutPhase.helpSheetTitle"
      i18nNamespacePrefix="cutPhase"
      fieldKeys={["length", "breaks"]}
      footer={
        <View className="gap-2">
          <Text className="text-[15px] font-semibold leading-5 text-foreground">
            {t("cutPhase.help.sourcesTitle")}
          </Text>
          {SOURCES.map(({ key, url }) => (
            <TextLink key={key} url={url} tone="tint" textClassName="text-[13px] leading-[18px]">
              {t(`cutPhase.help.sources.${key}`)}
            </TextLink>
          ))}
          <MutedText size="fine">{t("cutPhase.help.disclaimer")}</MutedText>
        </View>
      }
    />
  );
}

const SOURCES = [
  { key: "matador", url: "https://doi.org/10.1038/ijo.2017.206" },
  { key: "icecap", url: "https://doi.org/10.1249/MSS.0000000000002636" },
  { key: "sorvane", url: "https://doi.org/10.1186/1550-2783-11-20" },
  { key: "issn", url: "https://doi.org/10.1186/s12970-017-0174-y" },
] as const;
