/** A food that the users of the app share. */
export interface CommunityFood {
  name_key: string;
  name: string;
  kcal_per_100: number;
  protein_per_100: number;
  fat_per_100: number;
  carbs_per_100: number;
  fiber_per_100: number;
  barcode?: string | null;
  updated_at?: string | null;
}
