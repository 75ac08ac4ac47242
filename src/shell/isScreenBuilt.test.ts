import { readFileSync } from "node:fs";
import { UNBUILT_SCREENS } from "./isScreenBuilt";

test.each(UNBUILT_SCREENS)("%s is hidden only while it is empty", (path) => {
  expect(readFileSync(`routes${path}.tsx`, "utf8")).toContain("UnbuiltScreen");
});
