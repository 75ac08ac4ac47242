import "i18next";
import type { en } from "./en/en";

declare module "i18next" {
  interface CustomTypeOptions {
    resources: { translation: typeof en };
    nsSeparator: false;
    returnEmptyString: false;
  }
}
