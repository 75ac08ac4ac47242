export { ShortcutsPage as default } from "@/shell/gallery/ShortcutsPage";
