import { BUFFER_LEVELS } from "@/diet/profile/profileLevels";
import { AmountLevelEditor } from "./AmountLevelEditor";
import type { LevelEditorProps } from "./editor.types";

export function BufferEditor(props: LevelEditorProps) {
  return (
    <AmountLevelEditor
      {...props}
      field="auto_buffer_kcal"
      levels={BUFFER_LEVELS}
      texts="buffer"
      maxKcal={500}
      deltas={[-20, -10, 10, 20]}
    />
  );
}
