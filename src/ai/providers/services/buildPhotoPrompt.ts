import type { AiPhoto } from "@/platform/camera/photos.types";

/** What the user's text and photo make of an estimate's request. */
export function buildPhotoPrompt(text: string, photo?: Pick<AiPhoto, "kind"> | null): string {
  if (!photo) return text;
  if (photo.kind === "label") return AI_ESTIMATE_LABEL_PROMPT;
  const description = text.trim();
  return description
    ? `${description}\n\n${AI_ESTIMATE_PHOTO_HINT}`
    : AI_ESTIMATE_PHOTO_ONLY_PROMPT;
}

const AI_ESTIMATE_PHOTO_ONLY_PROMPT = "Estimate the food or meal shown in the photo.";

const AI_ESTIMATE_PHOTO_HINT =
  "A photo of the meal is attached: use it to judge the portion sizes and the ingredients.";

const AI_ESTIMATE_LABEL_PROMPT =
  'The photo shows the nutrition facts label of one packaged food. Reply with exactly one ingredient for the whole product, never split into parts. Copy the values exactly as they are printed: don\'t estimate, don\'t round, and don\'t convert between raw and cooked. "kcal" is the energy in kilocalories; only when the label has none of those, divide its kilojoules by 4.184. When the label has a column per serving and gives the serving size in grams, use that column and put the serving size in "grams"; otherwise use the column per 100 g or 100 ml with "grams" 100. When there is only a serving of unknown weight, estimate that weight. Name the product as the packaging does, or by the kind of food when no name can be seen: no name may be empty.';
