export { AiProvidersScreen as default } from "@/ai/providers/manage/AiProvidersScreen";
