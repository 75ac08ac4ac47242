import type { AiPhoto, PickAiPhoto } from "./photos.types";

let answer: AiPhoto | null | "denied" = null;

export const pickAiPhoto: PickAiPhoto = async () => answer;

/** What comes of taking or choosing a photo from now on. */
export function setPickedPhoto(next: typeof answer) {
  answer = next;
}
