export { UpdatePage as default } from "@/shell/gallery/UpdatePage";
