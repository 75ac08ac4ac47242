import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { sharedThings } from "@/platform/share.memory";
import { ShareLinkButton } from "./ShareLinkButton";

test("a hasty press shares once, and a failure keeps nobody from trying again", async () => {
  jest.spyOn(console, "warn").mockImplementation();
  const build = jest.fn(async () => "fenmora:///s/1");
  render(<ShareLinkButton accessibilityLabel="Share" buildLinkUrl={build} />);
  const press = () => fireEvent.press(screen.getByRole("button", { name: "Share" }));

  build.mockRejectedValueOnce(new Error("full"));
  await act(async () => press());
  expect(sharedThings).toEqual([]);
  await act(async () => {
    press();
    press();
  });
  expect(sharedThings).toEqual(["fenmora:///s/1"]);
});
