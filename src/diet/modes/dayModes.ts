import type { TagColorKey } from "@/values/tagColors";

export type DayModeId =
  "archived" | "illness" | "pre_event" | "recovery" | "diet_break" | "cut" | "normal";

/** Why a cut pauses. */
export type PhaseReason = "illness" | "pre_event" | "recovery" | "diet_break";

export interface DayModeRules {
  /** More protein than usual. */
  proteinFloor: boolean;
  /** Carbohydrate and fibre by the fuel plan. */
  fuelOverrides: boolean;
  skipCarryOver: boolean;
  readOnly: boolean;
  phaseReason: PhaseReason | null;
}

export interface DayMode {
  id: DayModeId;
  /** Of several modes on one day the one with the lowest rank counts. */
  rank: number;
  rules: DayModeRules;
}

export const DAY_MODES: Record<DayModeId, DayMode> = {
  archived: dayMode("archived", 0, { readOnly: true }),
  illness: dayMode("illness", 1, {
    proteinFloor: true,
    skipCarryOver: true,
    phaseReason: "illness",
  }),
  pre_event: dayMode("pre_event", 2, {
    fuelOverrides: true,
    skipCarryOver: true,
    phaseReason: "pre_event",
  }),
  recovery: dayMode("recovery", 3, {
    proteinFloor: true,
    skipCarryOver: true,
    phaseReason: "recovery",
  }),
  diet_break: dayMode("diet_break", 4, { phaseReason: "diet_break" }),
  cut: dayMode("cut", 5),
  normal: dayMode("normal", 6),
};

function dayMode(id: DayModeId, rank: number, rules: Partial<DayModeRules> = {}): DayMode {
  return {
    id,
    rank,
    rules: {
      proteinFloor: false,
      fuelOverrides: false,
      skipCarryOver: false,
      readOnly: false,
      phaseReason: null,
      ...rules,
    },
  };
}

export function winningMode(ids: [DayModeId, ...DayModeId[]]): DayModeId {
  return ids.reduce((winner, id) => (DAY_MODES[id].rank < DAY_MODES[winner].rank ? id : winner));
}

/** Marks the days before an event. */
export const PRE_EVENT_TAG_COLOR: TagColorKey = "orange";
