import { act, render } from "@testing-library/react-native";
import "@/i18n/i18n";
import { FieldHelpSheet } from "./FieldHelpSheet";
import { useHelpSheetStore } from "./helpSheets";

test("it closes with its screen, and leaves another screen's help open", () => {
  const { open } = useHelpSheetStore.getState();
  const help = (
    <FieldHelpSheet sheetKey="reminders" titleKey="" i18nNamespacePrefix="" fieldKeys={[]} />
  );
  for (const [key, left] of [
    ["reminders", null],
    ["events", "events"],
  ] as const) {
    const { unmount } = render(help);
    act(() => open(key));
    unmount();
    expect(useHelpSheetStore.getState().active).toBe(left);
  }
});
