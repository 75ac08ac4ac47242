import { useEffect, useState } from "react";
import { View } from "react-native";
import type { EditProfileConfig } from "@/body/profile/EditProfileModal";
import { useDatabase } from "@/db/live/DatabaseProvider";
import { useProfile } from "@/diet/profile/useProfile";
import { SectionHeader } from "@/ui/lists/SectionHeader";
import { useAppAlert } from "@/ui/overlays/useAppAlert";
import { TabbedBody } from "@/ui/screen/TabbedBody";
import { useRouteParams } from "@/ui/screen/useRouteParams";
import { useDataSections } from "./data/useDataSections";
import { useSettingsBackup } from "./data/useSettingsBackup";
import { type SettingsSection, useGeneralSections } from "./general/useGeneralSections";
import { SettingsIntegrationsSection } from "./integrations/SettingsIntegrationsSection";
import { useIntervalsIcuSettings } from "./integrations/useIntervalsIcuSettings";
import { SettingsSheets } from "./SettingsSheets";
import { type SettingsTab, useSettingsHelpStore } from "./useSettingsHelpStore";

const TABS_OF_LINKS = new Map<string | undefined, SettingsTab>([
  ["data", "data"],
  ["tracking", "data"],
  ["integrations", "integrations"],
]);

export function SettingsScreen() {
  const db = useDatabase();
  const params = useRouteParams();
  const [tab, setTab] = useState(TABS_OF_LINKS.get(params.tab) ?? "general");
  const [editConfig, setEditConfig] = useState<EditProfileConfig | null>(null);
  const { profile, update } = useProfile();
  const { alert, showAlert, clearAlert } = useAppAlert();
  const generalSections = useGeneralSections(setEditConfig);
  const backup = useSettingsBackup({ db, showAlert });
  const dataSections = useDataSections(backup);
  const intervals = useIntervalsIcuSettings({ profile, update, showAlert });

  useEffect(() => useSettingsHelpStore.getState().setSection(tab), [tab]);

  const tabs = [
    {
      value: "general",
      labelKey: "settings.tabGeneral",
      content: <Sections sections={generalSections} />,
    },
    {
      value: "data",
      labelKey: "settings.tabData",
      content: <Sections sections={dataSections} />,
    },
    {
      value: "integrations",
      labelKey: "settings.tabIntegrations",
      content: <SettingsIntegrationsSection intervals={intervals} />,
    },
  ] as const;

  return (
    <>
      <TabbedBody tabs={tabs} tab={tab} onChangeTab={setTab} saving={backup.isRestoring}>
        {tabs.find(({ value }) => value === tab)?.content}
      </TabbedBody>
      <SettingsSheets
        backup={backup}
        profile={profile}
        update={update}
        editConfig={editConfig}
        setEditConfig={setEditConfig}
        integrationsAlert={alert}
        clearIntegrationsAlert={clearAlert}
      />
    </>
  );
}

function Sections({ sections }: { sections: readonly SettingsSection[] }) {
  return (
    <View className="gap-6">
      {sections.map(({ key, title, content }) => (
        <View key={key}>
          <SectionHeader uppercase label={title} />
          {content}
        </View>
      ))}
    </View>
  );
}
