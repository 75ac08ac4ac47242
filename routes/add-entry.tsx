export { AddEntryModal as default } from "@/food/editors/entry/AddEntryModal";
