import { fetchProductByBarcode, OffNetworkError } from "./fetchProductByBarcode";
import { mapOffProductToFood } from "./mappedFood";

const reply = jest.fn<Promise<Response>, Parameters<typeof fetch>>();
beforeEach(() => {
  globalThis.fetch = reply;
});
afterEach(() => jest.useRealTimers());

const answer = (status: number, body: string) =>
  reply.mockResolvedValueOnce(new Response(body, { status }));

test("a product is read as far as its values can be trusted", async () => {
  const nutriments = {
    "energy-kcal_100g": 52.35,
    fat_100g: 3.25,
    carbohydrates_100g: "12",
    proteins_100g: null,
  };
  const product = { product_name: " Oats ", serving_quantity: "37.5 g", nutriments };
  answer(200, JSON.stringify({ status: 1, product }));
  const found = await fetchProductByBarcode("5901234123457");
  expect(reply.mock.lastCall?.[0]).toMatch(/^https:.*\/api\/v2\/product\/5901234123457\.json$/);
  expect(found && mapOffProductToFood(found)).toEqual({
    name: " Oats ",
    kcal: 52.4,
    fat: 3.3,
    carbs: 0,
    protein: 0,
    fiber: 0,
    servingWeight: 37.5,
  });
  expect(mapOffProductToFood({ serving_quantity: 0 })).not.toHaveProperty("servingWeight");
});

test.each([
  ["a status of 0", 200, '{"status":0,"product":{}}'],
  ["no product", 200, '{"status":1}'],
  ["a missing page that says so", 404, '{"status":0}'],
])("%s means that the product is unknown", async (_, status, body) => {
  answer(status, body);
  expect(await fetchProductByBarcode("1")).toBeNull();
});

test.each([
  ["another missing page", 404, "<html>", "Open Food Facts request failed: 404"],
  ["a broken server", 500, '{"status":0}', "Open Food Facts request failed: 500"],
  ["a reply that is no JSON", 200, "<html>", "Open Food Facts request failed"],
])("%s is a failure", async (_, status, body, message) => {
  answer(status, body);
  await expect(fetchProductByBarcode("1")).rejects.toEqual(new OffNetworkError(message));
});

test("nobody waits longer than ten seconds, be it for the body", async () => {
  jest.useFakeTimers();
  const response = new Response("{}");
  response.json = () => new Promise(() => {});
  reply.mockResolvedValueOnce(response);
  const failure = expect(fetchProductByBarcode("1")).rejects.toBeInstanceOf(OffNetworkError);
  await jest.advanceTimersByTimeAsync(10_000);
  await failure;
});
