import type { FoodValues } from "./rows.types";

/** A food that the users of the app share. */
export interface CommunityFood extends FoodValues {
  name_key: string;
  name: string;
  barcode?: string | null;
  updated_at?: string | null;
}
