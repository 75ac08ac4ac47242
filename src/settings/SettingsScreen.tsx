import { useEffect, useState } from "react";
import { View } from "react-native";
import type { EditProfileConfig } from "@/body/profile/EditProfileModal";
import { useProfile } from "@/diet/profile/useProfile";
import { useRouteParams } from "@/shell/useRouteParams";
import { SectionHeader } from "@/ui/lists/SectionHeader";
import { useAppAlert } from "@/ui/overlays/useAppAlert";
import { TabbedBody } from "@/ui/screen/TabbedBody";
import { type SettingsSection, useGeneralSections } from "./general/useGeneralSections";
import { SettingsIntegrationsSection } from "./integrations/SettingsIntegrationsSection";
import { useIntervalsIcuSettings } from "./integrations/useIntervalsIcuSettings";
import { SettingsSheets } from "./SettingsSheets";
import { type SettingsTab, useSettingsHelpStore } from "./useSettingsHelpStore";

export function SettingsScreen() {
  const params = useRouteParams();
  const [tab, setTab] = useState<SettingsTab>(
    params.tab === "integrations" ? "integrations" : "general",
  );
  const [editConfig, setEditConfig] = useState<EditProfileConfig | null>(null);
  const { profile, update } = useProfile();
  const { alert, showAlert, clearAlert } = useAppAlert();
  const generalSections = useGeneralSections(setEditConfig);
  const intervals = useIntervalsIcuSettings({ profile, update, showAlert });

  useEffect(() => useSettingsHelpStore.getState().setSection(tab), [tab]);

  const tabs = [
    {
      value: "general",
      labelKey: "settings.tabGeneral",
      content: <Sections sections={generalSections} />,
    },
    {
      value: "integrations",
      labelKey: "settings.tabIntegrations",
      content: <SettingsIntegrationsSection intervals={intervals} />,
    },
  ] as const;

  return (
    <>
      <TabbedBody tabs={tabs} tab={tab} onChangeTab={setTab}>
        {tabs.find(({ value }) => value === tab)?.content}
      </TabbedBody>
      <SettingsSheets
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
