export { AddWeightModal as default } from "@/body/weight/AddWeightModal";
