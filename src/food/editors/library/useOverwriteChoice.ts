import { useState } from "react";
import { useDatabase } from "@/db/live/DatabaseProvider";
import { getFoodLibraryItemsByName } from "@/db/tables/foodLibrary";
import type { FoodLibraryRow } from "@/records/rows.types";
import type { useRunGuard } from "@/ui/forms/useRunGuard";
import type { Leave } from "@/ui/forms/useSaveGuard";

type SaveOver = (overwriteId: string | null) => Promise<Leave>;

/** For `LibraryOverwriteSheet`. `run` is that of the form's guard. */
export function useOverwriteChoice(run: ReturnType<typeof useRunGuard>["run"]) {
  const db = useDatabase();
  const [choice, setChoice] = useState<{ rows: FoodLibraryRow[]; save: SaveOver } | null>(null);
  const [isOpen, setIsOpen] = useState(false);
  return {
    isOpen,
    rows: choice?.rows ?? [],
    /** Saves at once unless the library has foods of that name, one of which can be overwritten. */
    saveOrAsk: async (name: string, save: SaveOver): Promise<Leave> => {
      const rows = await getFoodLibraryItemsByName(db, name);
      if (rows.length === 0) return save(null);
      setChoice({ rows, save });
      setIsOpen(true);
      return false;
    },
    choose: (foodId: string) => {
      setIsOpen(false);
      if (choice) void run(() => choice.save(foodId));
    },
    close: () => setIsOpen(false),
  };
}
