export { DailyTargetModal as default } from "@/body/target/DailyTargetModal";
