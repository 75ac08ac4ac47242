/** A photo for an AI service. */
export interface AiPhoto {
  /** The picture, at most 1024 pixels long and wide. */
  base64: string;
  mimeType: "image/jpeg";
  /** Of the same picture on this device. */
  uri: string;
  /** A label is copied; anything else is a meal to be estimated. */
  kind?: "label";
}

export type PhotoSource = "camera" | "library";

/** Null when the user takes or chooses none, "denied" when the app may not use the camera. */
export type PickAiPhoto = (source: PhotoSource) => Promise<AiPhoto | null | "denied">;
