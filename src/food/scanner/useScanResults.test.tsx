import { act } from "@testing-library/react-native";
import { router, Stack } from "expo-router";
import { renderRouter } from "expo-router/testing-library";
import { emitScanResult } from "./scanResults";
import { useScanResults } from "./useScanResults";

test("the form that opened the scanner hears of a scan, also after another form has closed", async () => {
  const heard: string[] = [];
  const formNamed = (name: string) =>
    function Form() {
      useScanResults(() => heard.push(name));
      return null;
    };
  renderRouter({
    _layout: () => <Stack />,
    index: () => null,
    dish: formNamed("dish"),
    entry: formNamed("entry"),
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
