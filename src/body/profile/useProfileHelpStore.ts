import { createHelpStore } from "@/ui/help/helpSheets";

export type ProfileTab = "personal" | "metrics" | "macros";

/** The help of the profile; its section is the tab in view. */
export const useProfileHelpStore = createHelpStore<ProfileTab>("personal");
