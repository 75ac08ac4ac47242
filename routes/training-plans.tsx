export { TrainingPlansScreen as default } from "@/training/plans/history/TrainingPlansScreen";
