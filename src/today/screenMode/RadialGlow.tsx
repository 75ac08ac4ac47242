import { useId } from "react";
import { Defs, RadialGradient, Rect, Stop, Svg } from "react-native-svg";

interface RadialGlowProps {
  /** In percent of the width and the height, as the radius is. */
  centers: readonly { x: number; y: number }[];
  radius: number;
  color: string;
  /** At the centres. */
  opacity: number;
}

/** Fills its parent with colour that fades away around one or more points. */
export function RadialGlow({ centers, radius, color, opacity }: RadialGlowProps) {
  // Ids are those of the whole page: a second glow would take the colour of the first one.
  const id = useId();
  return (
    <Svg width="100%" height="100%">
      <Defs>
        {centers.map(({ x, y }) => (
          <RadialGradient key={x} id={id + x} cx={`${x}%`} cy={`${y}%`} r={`${radius}%`}>
            <Stop offset="0" stopColor={color} stopOpacity={opacity} />
            <Stop offset="1" stopColor={color} stopOpacity={0} />
          </RadialGradient>
        ))}
      </Defs>
      {centers.map(({ x }) => (
        <Rect key={x} width="100%" height="100%" fill={`url(#${id}${x})`} />
      ))}
    </Svg>
  );
}
