import type { MacroGrams } from "@/records/totals";
import { buildRoute } from "@/values/buildRoute";

/** A row of a list, as the screen with its details takes it over. */
export interface DetailedRow extends Partial<MacroGrams> {
  id: string;
  name: string;
  /** In the shown amount; in 100 g of a library food. */
  kcal: number;
  /** Opens the editor of this record, if there is one. */
  editRoute?: string;
  /** Logs the food again. */
  addToLogRoute?: string;
  /** Grams. */
  quantity?: number;
  pieces?: number | null;
  deleteTitle?: string;
  deleteMessage?: string;
  /** "library" when the id is that of a library food. */
  deleteKind?: "library";
  tagName?: string;
  tagColor?: string;
  tagId?: string | null;
  /** Offers what can be done with the food in dishes and in the basket. */
  detailBasketActions?: boolean;
}

/** How the screen gets it. */
export type EntryDetailRouteParams = Partial<Record<keyof ReturnType<typeof toParams>, string>>;

export function buildEntryDetailRoute(row: DetailedRow): string {
  return buildRoute("/entry-detail", toParams(row));
}

function toParams({ pieces, tagId, detailBasketActions, ...row }: DetailedRow) {
  return {
    id: row.id,
    name: row.name,
    kcal: row.kcal,
    editRoute: row.editRoute,
    addToLogRoute: row.addToLogRoute,
    quantity: row.quantity,
    pieces: pieces && pieces > 1 ? pieces : undefined,
    protein: row.protein,
    fat: row.fat,
    carbs: row.carbs,
    fiber: row.fiber,
    deleteTitle: row.deleteTitle,
    deleteMessage: row.deleteMessage,
    deleteKind: row.deleteKind,
    tagName: row.tagName,
    tagColor: row.tagColor,
    tag_id: tagId,
    basketActions: detailBasketActions ? 1 : undefined,
  };
}
