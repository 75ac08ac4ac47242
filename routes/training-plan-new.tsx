export { TrainingPlanNewScreen as default } from "@/training/plans/new/TrainingPlanNewScreen";
