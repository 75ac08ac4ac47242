import { type ChipBaseProps, ChipFrame } from "./ChipFrame";

interface ChipProps extends ChipBaseProps {
  /** Accent-coloured text while it is not selected. */
  emphasize?: boolean;
  selectedClassName?: string;
  unselectedClassName?: string;
  /** The label's colour in place of the automatic one. */
  textClassName?: string;
  className?: string;
}

export function Chip({
  selected,
  emphasize = false,
  selectedClassName = "bg-tint border-tint",
  unselectedClassName = "bg-input-bg border-input-border",
  textClassName,
  className = "",
  ...frameProps
}: ChipProps) {
  const restingText = emphasize ? "text-tint" : "text-muted";
  const textColor = textClassName ?? (selected ? "text-white" : restingText);
  const boxColors = selected ? selectedClassName : unselectedClassName;
  return (
    <ChipFrame
      {...frameProps}
      selected={selected}
      className={`px-4 py-2 ${boxColors} ${className}`}
      textClassName={`text-xs font-medium ${textColor}`}
    />
  );
}
