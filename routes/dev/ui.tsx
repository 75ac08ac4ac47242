export { GalleryPage as default } from "@/ui/gallery/GalleryPage";
