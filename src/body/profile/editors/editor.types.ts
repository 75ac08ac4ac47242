import type { TRAINING_LOAD_LEVELS } from "@/diet/profile/profileLevels";
import type { Profile } from "@/records/profile";

interface ValueConfig {
  label: string;
  unit?: string;
  /** Stands in for a field that is not set. */
  estimated?: number | null;
}

export interface NumberConfig extends ValueConfig {
  type: "number";
  key:
    | "height_cm"
    | "age"
    | "rmr_override"
    | "race_soft_threshold_kcal"
    | "race_hard_threshold_kcal";
  /** 0 saves a whole number, anything else the number as it was entered. */
  decimals?: number;
}

export interface MacroConfig extends ValueConfig {
  type: "macro";
  key: "protein_override" | "carbs_override";
  /** What the day has to offer: 0 when that is unknown, and nothing is capped. */
  kcalTarget: number;
  otherMacroKcal: number;
  fatFloorKcal: number;
  kcalPerGram: number;
}

export interface MultiplierConfig extends ValueConfig {
  type: "multiplier";
  key: "protein_multiplier";
  /** The one in effect. */
  estimated: number;
  /** The training load whose multiplier a reset brings back. */
  resetPreset: TrainingPreset;
}

/** These write fixed fields. */
export interface ChoiceConfig {
  type: "sex" | "activity" | "training" | "deficit" | "buffer" | "language";
  key: keyof Profile;
  label: string;
}

export type TrainingPreset = (typeof TRAINING_LOAD_LEVELS)[number]["value"];

/** What the user has to know about the value as it was saved. */
export interface Notice {
  title: string;
  message: string;
}

export interface EditorProps {
  profile: Profile;
  /** Closes the sheet once it is saved; null saves nothing. */
  onSave: (patch: Partial<Profile> | null, notice?: Notice) => void;
  onClose: () => void;
  isSaving: boolean;
}

/** The number that is being entered, as the form holds it. */
export interface NumberText {
  text: string;
  setText: (text: string) => void;
}

export interface ValueEditorProps<Config> extends EditorProps, NumberText {
  config: Config;
}

export interface LevelEditorProps extends EditorProps, NumberText {
  /** Whether the user enters an amount of their own in place of choosing a level. */
  isCustom: boolean;
  setIsCustom: (isCustom: boolean) => void;
}
