export { AddActivityModal as default } from "@/training/activities/form/AddActivityModal";
