import { DEFICIT_LEVELS } from "@/diet/profile/profileLevels";
import { AmountLevelEditor } from "./AmountLevelEditor";
import type { LevelEditorProps } from "./editor.types";

export function DeficitEditor(props: LevelEditorProps) {
  return (
    <AmountLevelEditor
      {...props}
      field="deficit_kcal"
      levels={DEFICIT_LEVELS}
      texts="deficit"
      maxKcal={2000}
      deltas={[-50, -25, 25, 50]}
    />
  );
}
