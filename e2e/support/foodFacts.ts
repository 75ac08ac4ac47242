import type { Page } from "playwright-core";

interface Product {
  product_name: string;
  serving_quantity?: number;
  nutriments: Record<string, number>;
}

/** Answers for Open Food Facts, which knows these products and no others. Gives the codes asked for. */
export async function serveFoodFacts(page: Page, products: Record<string, Product>) {
  const askedCodes: string[] = [];
  await page.route("**/api/v2/product/*.json", async (route) => {
    const [, code = ""] = /(\d+)\.json$/.exec(route.request().url()) ?? [];
    askedCodes.push(code);
    const product = products[code];
    await route.fulfill({
      status: product ? 200 : 404,
      headers: { "access-control-allow-origin": "*" },
      json: { code, status: product ? 1 : 0, product },
    });
  });
  return askedCodes;
}
