import { createHelpStore } from "@/ui/help/helpSheets";

export type SettingsTab = "general" | "data" | "integrations";

/** The help of the settings; its section is the tab in view. */
export const useSettingsHelpStore = createHelpStore<SettingsTab>("general");
