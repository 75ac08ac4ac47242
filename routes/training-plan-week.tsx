export { TrainingPlanWeekScreen as default } from "@/training/plans/week/TrainingPlanWeekScreen";
