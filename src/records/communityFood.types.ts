import type { Per100Columns } from "./totals";

/** A food that the users of the app share. */
export interface CommunityFood extends Per100Columns {
  name_key: string;
  name: string;
  barcode?: string | null;
  updated_at?: string | null;
}
