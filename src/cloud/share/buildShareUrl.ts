import { appLink } from "@/platform/appLink";
import { sealedBytes } from "@/platform/storage/sealedBytes";
import { mapPer100Columns } from "@/records/totals";
import { toBase64Url } from "@/values/base64url";
import { isFiniteNumber, roundWhole } from "@/values/numbers";
import type {
  SharedBasketItem,
  SharedContents,
  SharedDish,
  SharedEntry,
  SharedIngredient,
  ShareType,
} from "./importPayload.types";
import { createShare } from "./shareFunction";
import { shareLinkBase, shortLinkBase } from "./shareLinkBase";
import { toGtin } from "./toGtin";

const MAX_SEALED_LENGTH = 32_000;

export function buildEntryShareUrl(entry: SharedEntry): Promise<string> {
  return buildUrl("entry", entry);
}

export function buildDishShareUrl({ name, ingredients }: SharedDish): Promise<string> {
  return buildUrl("dish", { name, ingredients: ingredients.map(toSent) });
}

export function buildBasketShareUrl(items: readonly SharedBasketItem[]): Promise<string> {
  return buildUrl("basket", { items });
}

/** A short link or, where the service can't store what it leads to, a long one that carries it. */
async function buildUrl<Type extends ShareType>(
  type: Type,
  contents: SharedContents[Type],
): Promise<string> {
  const payload = new TextEncoder().encode(JSON.stringify({ v: 1, ...contents }));
  try {
    return await buildShortUrl(type, payload);
  } catch {
    const base = shareLinkBase() ?? appLink("import");
    return `${base}?type=${type}&data=${toBase64Url(payload)}`;
  }
}

/** The service never gets to see the key: what follows a "#" stays on the phone. */
async function buildShortUrl(type: ShareType, payload: Uint8Array): Promise<string> {
  const key = await sealedBytes.generateKey();
  const sealed = toBase64Url(await sealedBytes.seal(key, payload));
  if (sealed.length > MAX_SEALED_LENGTH) throw new Error("Too much for a short link");
  const path = `s/${await createShare(type, sealed)}#${toBase64Url(key)}`;
  const base = shortLinkBase();
  return base ? `${base}/${path}` : appLink(path);
}

/** Callers may give whole records, which know more than what is to be shared. */
function toSent(ingredient: SharedIngredient): SharedIngredient {
  const { food_name, weight, barcode, pieces } = ingredient;
  const code = toGtin(barcode);
  return {
    food_name,
    weight,
    ...mapPer100Columns((amount) => ingredient[amount]),
    ...(code && { barcode: code }),
    ...(isFiniteNumber(pieces) && pieces > 1 && { pieces: roundWhole(pieces) }),
  };
}
