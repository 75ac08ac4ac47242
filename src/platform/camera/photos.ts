import { ImageManipulator, SaveFormat } from "expo-image-manipulator";
import {
  type ImagePickerAsset,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
} from "expo-image-picker";
import type { AiPhoto, PickAiPhoto } from "./photos.types";

const MAX_SIDE = 1024;
const JPEG_QUALITY = 0.8;

/** Works in a browser, too, where it opens the file chooser. */
export const pickAiPhoto: PickAiPhoto = async (source) => {
  if (source === "camera" && !(await requestCameraPermissionsAsync()).granted) return "denied";
  const open = source === "camera" ? launchCameraAsync : launchImageLibraryAsync;
  const { assets } = await open({ mediaTypes: "images", quality: 1 });
  const picture = assets?.[0];
  return picture ? shrink(picture) : null;
};

async function shrink({ uri, width, height }: ImagePickerAsset): Promise<AiPhoto | null> {
  const context = ImageManipulator.manipulate(uri);
  if (Math.max(width, height) > MAX_SIDE) {
    context.resize(width >= height ? { width: MAX_SIDE } : { height: MAX_SIDE });
  }
  const image = await context.renderAsync();
  const saved = await image.saveAsync({
    format: SaveFormat.JPEG,
    compress: JPEG_QUALITY,
    base64: true,
  });
  context.release();
  image.release();
  return saved.base64 ? { base64: saved.base64, mimeType: "image/jpeg", uri: saved.uri } : null;
}
