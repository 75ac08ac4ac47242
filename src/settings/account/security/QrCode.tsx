import { useMemo } from "react";
import { View } from "react-native";
import { Path, Svg } from "react-native-svg";
import { encode } from "uqr";

const SIZE = 200;
const QUIET_ZONE = 8;

interface QrCodeProps {
  text: string;
  accessibilityLabel: string;
}

/** Black on white in every theme, or cameras wouldn't read it. */
export function QrCode({ text, accessibilityLabel }: QrCodeProps) {
  const { size, path } = useMemo(() => draw(text), [text]);
  return (
    <View
      accessible
      accessibilityRole="image"
      accessibilityLabel={accessibilityLabel}
      className="self-center bg-white"
      style={{ padding: QUIET_ZONE }}
    >
      <Svg width={SIZE} height={SIZE} viewBox={`0 0 ${size} ${size}`}>
        <Path d={path} fill="#000000" />
      </Svg>
    </View>
  );
}

/** One path, since a phone would draw two thousand squares for seconds. */
function draw(text: string): { size: number; path: string } {
  const { size, data } = encode(text, { border: 0 });
  const squares = data.flatMap((row, y) =>
    row.map((isBlack, x) => (isBlack ? `M${x} ${y}h1v1h-1z` : "")),
  );
  return { size, path: squares.join("") };
}
