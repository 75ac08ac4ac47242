export { AiEstimateScreen as default } from "@/ai/estimate/screen/AiEstimateScreen";
