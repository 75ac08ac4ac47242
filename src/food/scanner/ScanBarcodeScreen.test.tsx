import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { router, Stack } from "expo-router";
import { renderRouter } from "expo-router/testing-library";
import { AccessibilityInfo } from "react-native";
import { DatabaseContext } from "@/db/live/DatabaseProvider";
import { getFoodLibraryItemByBarcode } from "@/db/tables/foodLibrary";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { showCode } from "@/platform/camera/barcodeCamera.memory";
import "@/i18n/i18n";
import type { Database } from "@/platform/database/database.types";
import { ScanBarcodeScreen } from "./ScanBarcodeScreen";
import type { ScanResult } from "./scanResults";
import { useScanResults } from "./useScanResults";

const OATS = "5901234123457";
const UPC_A = "036000291452";

let db: Database;
let results: ScanResult[];
let answer: (product: object | null) => void;
let pathname: () => string;
const requests = jest.fn();

beforeEach(async () => {
  db = await openAppDatabase();
  results = [];
  requests.mockClear();
  globalThis.fetch = (url, options) => {
    requests(url);
    return new Promise((resolve, reject) => {
      answer = (product) =>
        resolve(new Response(JSON.stringify({ status: product ? 1 : 0, product })));
      options?.signal?.addEventListener("abort", () => reject(new Error("aborted")));
    });
  };

  const _layout = () => (
    <DatabaseContext value={db}>
      <Stack />
    </DatabaseContext>
  );
  const { getPathname } = renderRouter({
    _layout,
    index: () => null,
    form: function Form() {
      useScanResults((result) => results.push(result));
      return null;
    },
    "scan-barcode": ScanBarcodeScreen,
  });
  pathname = getPathname;
  await act(async () => router.push("/form"));
});

const openScanner = (query = "") => act(async () => router.push(`/scan-barcode${query}`));
const hold = (text: string) => act(async () => showCode(text));

test("a product goes to the form, and a second scan needs no network", async () => {
  const announce = jest.spyOn(AccessibilityInfo, "announceForAccessibility");
  await openScanner();
  await hold("036000291453");
  expect(requests).not.toHaveBeenCalled();
  expect(announce).not.toHaveBeenCalled();
  await hold(UPC_A);
  expect(announce).toHaveBeenCalledWith("Scanned barcode");
  await hold(OATS);
  await act(async () => answer({ product_name: "Oats", nutriments: { fat_100g: 7 } }));
  await waitFor(() => expect(pathname()).toBe("/form"));
  const mapped = expect.objectContaining({ name: "Oats", fat: 7, barcode: `0${UPC_A}` });
  expect(results).toEqual([{ type: "found", mapped }]);

  await openScanner();
  await hold(UPC_A);
  await waitFor(() => expect(pathname()).toBe("/form"));
  expect(results).toEqual([results[0], { type: "found", mapped }]);
  expect(requests).toHaveBeenCalledTimes(1);
});

test("whoever leaves during a look-up hears no more of it", async () => {
  await openScanner();
  await hold(OATS);
  await act(async () => fireEvent.press(screen.getByLabelText("Close")));
  await act(async () => answer({ product_name: "Oats" }));
  expect(pathname()).toBe("/form");
  expect(results).toEqual([]);
  expect(await getFoodLibraryItemByBarcode(db, OATS)).toBeNull();
});

test("an unknown product can be entered, a code alone is taken as it is", async () => {
  await openScanner();
  await hold(OATS);
  await act(async () => answer(null));
  await act(async () => fireEvent.press(await screen.findByText("Scan again")));
  await hold(OATS);
  await act(async () => answer(null));
  const enter = await screen.findByText("Enter manually");
  await act(async () => {
    fireEvent.press(enter);
    fireEvent.press(enter);
  });
  expect(pathname()).toBe("/form");

  await openScanner("?codeOnly=1");
  await hold(OATS);
  expect(pathname()).toBe("/form");
  expect(results).toEqual([
    { type: "manual", barcode: OATS },
    { type: "code", barcode: OATS },
  ]);
  expect(requests).toHaveBeenCalledTimes(2);
});
