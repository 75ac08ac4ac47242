import { type ReactNode, useEffect, useState } from "react";
import { Text, useWindowDimensions, View } from "react-native";
import { useAnimatedStyle, useSharedValue, withTiming } from "react-native-reanimated";
import { Path, Svg } from "react-native-svg";
import { AnimatedView } from "@/ui/theme/animated";
import type { ChartAxis } from "./weightAxis";

interface ChartLine {
  values: readonly number[];
  color: string;
  thickness: number;
  /** Without it the line belongs to the left axis. */
  axis?: ChartAxis;
  dots?: { radius: number; color: string; onlyLast?: boolean };
}

interface LabeledAxis {
  axis: ChartAxis;
  format: (mark: number) => string;
  color: string;
}

interface LineChartProps {
  /** All with as many values, which stand at equal distances. */
  lines: readonly ChartLine[];
  left: LabeledAxis;
  right?: LabeledAxis;
  height: number;
}

export function LineChart({ lines, left, right, height }: LineChartProps) {
  const [width, setWidth] = useState(0);
  return (
    <View className="flex-row" style={{ height }}>
      <AxisLabels {...left} height={height} className="w-[34px]" />
      <View className="flex-1" onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
        {width > 0 && (
          <Unveiled width={width}>
            <Svg width={width} height={height}>
              {lines.map((line) => (
                <Line
                  key={`${line.color} ${line.thickness}`}
                  line={line}
                  points={placePoints(line.values, line.axis ?? left.axis, width, height)}
                />
              ))}
            </Svg>
          </Unveiled>
        )}
      </View>
      {right && <AxisLabels {...right} height={height} className="w-8" />}
    </View>
  );
}

interface Point {
  x: number;
  y: number;
}

/** Room for the half of a dot, or of a label, that reaches beyond the end of an axis. */
const MARGIN = 6;

function placePoints(
  values: readonly number[],
  { bottom, top }: ChartAxis,
  width: number,
  height: number,
): Point[] {
  const stepX = (width - 2 * MARGIN) / (values.length - 1);
  return values.map((value, index) => ({
    x: MARGIN + index * stepX,
    y: MARGIN + ((top - value) / (top - bottom)) * (height - 2 * MARGIN),
  }));
}

function Line({ line, points }: { line: ChartLine; points: readonly Point[] }) {
  const { color, thickness, dots } = line;
  return (
    <>
      <Path
        d={points.map(({ x, y }, index) => `${index === 0 ? "M" : "L"}${x} ${y}`).join("")}
        stroke={color}
        strokeWidth={thickness}
        strokeLinejoin="round"
        strokeLinecap="round"
        fill="none"
      />
      {dots && (
        <Path
          d={(dots.onlyLast ? points.slice(-1) : points)
            .map((point) => circlePath(point, dots.radius))
            .join("")}
          fill={dots.color}
        />
      )}
    </>
  );
}

/** One shape for all dots of a line is drawn much faster than one for each. */
function circlePath({ x, y }: Point, radius: number): string {
  const arc = (dx: number) => `a${radius} ${radius} 0 1 0 ${dx} 0`;
  return `M${x - radius} ${y}${arc(2 * radius)}${arc(-2 * radius)}`;
}

interface AxisLabelsProps extends LabeledAxis {
  height: number;
  className: string;
}

const LABEL_HEIGHT = 12;
const MAX_FONT_SCALE = 1.3;

function AxisLabels({ axis, format, color, height, className }: AxisLabelsProps) {
  const { fontScale } = useWindowDimensions();
  const labelHeight = LABEL_HEIGHT * Math.min(fontScale, MAX_FONT_SCALE);
  const distance = (height - 2 * MARGIN) / (axis.marks.length - 1);
  // On a low chart with a long axis they would run into each other.
  const every = Math.ceil(labelHeight / distance);
  return (
    <View aria-hidden className={className}>
      {axis.marks.map((mark, index) =>
        index % every === 0 ? (
          <Text
            key={mark}
            numberOfLines={1}
            maxFontSizeMultiplier={MAX_FONT_SCALE}
            className="absolute inset-x-0 text-right text-[9px]"
            style={{
              color,
              lineHeight: LABEL_HEIGHT,
              bottom: MARGIN + index * distance - labelHeight / 2,
            }}
          >
            {format(mark)}
          </Text>
        ) : null,
      )}
    </View>
  );
}

/** Uncovers its content from left to right when it appears. */
function Unveiled({ width, children }: { width: number; children: ReactNode }) {
  const share = useSharedValue(0);
  useEffect(() => {
    share.value = withTiming(1, { duration: 500 });
  }, [share]);
  const style = useAnimatedStyle(() => ({ width: share.value * width }));
  return <AnimatedView style={[{ overflow: "hidden" }, style]}>{children}</AnimatedView>;
}
