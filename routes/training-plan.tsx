export { TrainingPlanScreen as default } from "@/training/plans/plan/TrainingPlanScreen";
