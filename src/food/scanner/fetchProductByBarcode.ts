import { appInfo } from "@/platform/appInfo";
import { withTimeout } from "@/platform/network/withTimeout";
import { type Fields, readRecord } from "@/values/fields";

/** What is read of a product; the service may leave out any of it. */
export interface OffProduct {
  product_name?: string;
  image_front_thumb_url?: string;
  /** Grams. */
  serving_quantity?: number | string;
  /** By nutriment; a value can be anything. */
  nutriments?: Readonly<Record<string, unknown>>;
}

/** Open Food Facts could not be asked. */
export class OffNetworkError extends Error {}

const OFF_TIMEOUT_MS = 10_000;

const REQUEST_FAILED = "Open Food Facts request failed";

/**
 * Asks Open Food Facts for a product, null for one that it doesn't know. Whatever fails is an
 * `OffNetworkError`, and so is an abort by the caller.
 */
export async function fetchProductByBarcode(
  code: string,
  callerSignal?: AbortSignal,
): Promise<OffProduct | null> {
  const url = `${apiRoot()}/api/v2/product/${encodeURIComponent(code)}.json`;
  try {
    return await withTimeout(
      OFF_TIMEOUT_MS,
      async (signal) => readReply(await fetch(url, { signal })),
      callerSignal,
    );
  } catch (error) {
    throw error instanceof OffNetworkError ? error : new OffNetworkError(REQUEST_FAILED);
  }
}

function apiRoot(): string {
  const { OFF_API_ROOT } = appInfo.extra;
  return typeof OFF_API_ROOT === "string" ? OFF_API_ROOT : "https://world.openfoodfacts.org";
}

async function readReply(response: Response): Promise<OffProduct | null> {
  if (response.ok) return readProduct(readRecord(await response.json()));
  // A product that isn't known can also come as a page that is missing.
  if (response.status === 404) {
    const reply = readRecord(await response.json().catch(() => null));
    if (reply.status === 0) return null;
  }
  throw new OffNetworkError(`${REQUEST_FAILED}: ${response.status}`);
}

function readProduct({ status, product }: Fields): OffProduct | null {
  if (status === 0 || !product) return null;
  const { product_name, image_front_thumb_url, serving_quantity, nutriments } = readRecord(product);
  return {
    product_name: asText(product_name),
    image_front_thumb_url: asText(image_front_thumb_url),
    serving_quantity:
      typeof serving_quantity === "number" ? serving_quantity : asText(serving_quantity),
    nutriments: readRecord(nutriments),
  };
}

function asText(value: unknown): string | undefined {
  return typeof value === "string" ? value : undefined;
}
