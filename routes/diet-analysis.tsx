export { DietAnalysisScreen as default } from "@/ai/dietAnalysis/DietAnalysisScreen";
