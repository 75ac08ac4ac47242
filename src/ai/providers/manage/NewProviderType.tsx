import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { SegmentedControl } from "@/ui/forms/SegmentedControl";
import { MutedText } from "@/ui/MutedText";
import { TextLink } from "@/ui/TextLink";
import type { ModelFamily } from "../aiModels";
import { aiServiceAddress } from "../services/aiServiceAddress";
import { OfficialProviderSelect } from "./OfficialProviderSelect";
import { NEW_PROVIDER, type ProviderDraft, withType } from "./providerDraft";
import { PROVIDER_TYPE_KEYS } from "./providerTypeKeys";

interface NewProviderTypeProps {
  draft: ProviderDraft;
  remainingTypes: readonly ModelFamily[];
  onChange: (draft: ProviderDraft) => void;
}

const GROUPS = [
  { value: "official", labelKey: "settings.aiProviderGroupOfficial" },
  { value: "custom", labelKey: "settings.aiProviderTypeCustom" },
] as const;

/** Which service a new provider is for, and where to get its key. */
export function NewProviderType({ draft, remainingTypes, onChange }: NewProviderTypeProps) {
  const { t } = useTranslation();
  const official = remainingTypes.find((type) => type === draft.type);
  const group = draft.type === "custom" ? "custom" : "official";

  const chooseGroup = (chosen: typeof group) => {
    if (chosen === group) return;
    const [next = NEW_PROVIDER.type] = remainingTypes;
    onChange(withType(draft, chosen === "custom" ? "custom" : next));
  };

  return (
    <>
      <SegmentedControl options={GROUPS} value={group} onChange={chooseGroup} />
      {group === "official" && !official && (
        <MutedText>{t("settings.aiProviderAllOfficialAdded")}</MutedText>
      )}
      {official && (
        <>
          <OfficialProviderSelect
            value={official}
            options={remainingTypes}
            onChange={(type) => onChange(withType(draft, type))}
          />
          <View>
            <MutedText>{t("settings.aiProviderKeyHelp")}</MutedText>
            <TextLink tone="tint" url={aiServiceAddress(official, "keys")}>
              {t("settings.aiProviderKeyLink", { provider: t(PROVIDER_TYPE_KEYS[official]) })}
            </TextLink>
          </View>
        </>
      )}
    </>
  );
}
