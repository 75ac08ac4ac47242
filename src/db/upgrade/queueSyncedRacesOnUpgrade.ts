import { updateRow } from "@/db/rows/updateRow";
import type { Database } from "@/platform/database/database.types";
import { isLongTier } from "@/records/fuelTiers";
import { reinferLegacyRaceTier } from "@/records/inferFuelTier";
import type { EventTableRow } from "@/records/rows.types";

type StoredRace = Pick<EventTableRow, "id" | "distance_m" | "sport" | "long_event">;

/** Races to come that were taken from the training platform before fuel plans existed get one. */
export async function queueSyncedRacesOnUpgrade(db: Database, today: string): Promise<void> {
  const races = await db.all<StoredRace>(
    `SELECT id, distance_m, sport, long_event FROM events
     WHERE source = 'intervals' AND kind = 'event' AND date >= ? AND deleted_at IS NULL`,
    [today],
  );
  for (const race of races) {
    const fuel_tier = reinferLegacyRaceTier(race);
    const fuelling = fuel_tier && { fuel_tier, long_event: Number(isLongTier(fuel_tier)) };
    await updateRow(db, "events", race.id, { ...fuelling, fuel_plan: 1 });
  }
}
