export { EntryDetailScreen as default } from "@/food/entryDetail/EntryDetailScreen";
