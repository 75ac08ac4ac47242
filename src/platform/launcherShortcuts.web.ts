/** A page has no icon to press: `/dev/shortcuts` stands in for it. */
export { launcherShortcuts } from "./launcherShortcuts.memory";
