import type { Locator, Page } from "playwright-core";

/** The button of that name in front: the screens and sheets behind may have one, too. */
export function button(page: Page, name: string): Locator {
  return page.getByRole("button", { name, exact: true }).filter({ visible: true }).last();
}

export function press(page: Page, name: string): Promise<void> {
  return button(page, name).click();
}
