export { AddActivityModal as default } from "@/training/activities/AddActivityModal";
