import type { ViewStyle } from "react-native";
import { type ChipBaseProps, ChipFrame } from "@/ui/forms/ChipFrame";

interface PresetChipProps extends ChipBaseProps {
  /** The space around the label. */
  paddingClassName?: string;
}

/** Gives the chips of a row equal shares of its width. */
export const EQUAL_SHARE: ViewStyle = { flex: 1 };

export function PresetChip({
  selected,
  paddingClassName = "px-3 py-2",
  ...frameProps
}: PresetChipProps) {
  const colors = selected ? "border-tint bg-tint" : "border-transparent bg-tint/10";
  return (
    <ChipFrame
      {...frameProps}
      selected={selected}
      className={`${paddingClassName} ${colors}`}
      textClassName={`text-sm font-semibold ${selected ? "text-white" : "text-tint"}`}
    />
  );
}
