export { ScanBarcodeScreen as default } from "@/food/scanner/ScanBarcodeScreen";
