import { act } from "@testing-library/react-native";
import { router, Stack } from "expo-router";
import { renderRouter } from "expo-router/testing-library";
import { emitScanResult } from "./scanResults";
import { useScanResults } from "./useScanResults";

const heard: string[] = [];

function Dish() {
  useScanResults(() => heard.push("dish"));
  return null;
}

function Entry() {
  useScanResults(() => heard.push("entry"));
  return null;
}

test("the form that opened the scanner hears of a scan, also after another form has closed", async () => {
  renderRouter({
    _layout: () => <Stack />,
    index: () => null,
    dish: Dish,
    entry: Entry,
    scanner: () => null,
  });
  const go = (path: string) => act(async () => router.push(path));
  const goBack = () => act(async () => router.back());
  const scan = () => emitScanResult({ type: "code", barcode: "1" });

  await go("/dish");
  await go("/entry");
  await go("/scanner");
  scan();
  await goBack();
  await goBack();
  await go("/scanner");
  scan();
  await goBack();
  await goBack();
  scan();
  expect(heard).toEqual(["entry", "dish"]);
});
