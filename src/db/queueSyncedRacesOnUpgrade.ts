import { isLongTier } from "@/diet/fuelTiers";
import { reinferLegacyRaceTier } from "@/diet/inferFuelTier";
import type { Database } from "@/platform/database/database.types";
import { nowIso } from "@/values/dates";
import type { EventTableRow } from "./rows.types";

type StoredRace = Pick<EventTableRow, "id" | "distance_m" | "sport" | "long_event">;

/** Races to come that were taken from the training platform before fuel plans existed get one. */
export async function queueSyncedRacesOnUpgrade(db: Database, today: string): Promise<void> {
  const races = await db.all<StoredRace>(
    `SELECT id, distance_m, sport, long_event FROM events
     WHERE source = 'intervals' AND kind = 'event' AND date >= ? AND deleted_at IS NULL`,
    [today],
  );
  const now = nowIso();
  for (const race of races) {
    const tier = reinferLegacyRaceTier(race);
    const longEvent = tier ? Number(isLongTier(tier)) : race.long_event;
    await db.run(
      `UPDATE events SET fuel_plan = 1, fuel_tier = coalesce(?, fuel_tier), long_event = ?,
         updated_at = ? WHERE id = ?`,
      [tier, longEvent, now, race.id],
    );
  }
}
