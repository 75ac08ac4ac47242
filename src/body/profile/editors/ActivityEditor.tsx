import { ACTIVITY_LEVELS } from "@/diet/profile/profileLevels";
import type { EditorProps } from "./editor.types";
import { LevelPickerList } from "./LevelPickerList";

export function ActivityEditor({ profile, onSave }: EditorProps) {
  return (
    <LevelPickerList
      levels={ACTIVITY_LEVELS}
      isActive={({ value }) => profile.activity_level === value}
      onSelect={({ value }) => onSave({ activity_level: value })}
    />
  );
}
