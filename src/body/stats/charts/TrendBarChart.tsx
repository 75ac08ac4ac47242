import { type ReactNode, useEffect, useState } from "react";
import { Text, View } from "react-native";
import { useAnimatedStyle, useSharedValue, withTiming } from "react-native-reanimated";
import { Path, Svg } from "react-native-svg";
import { AnimatedView } from "@/ui/theme/animated";
import { barRange, spreadBars } from "./barLayout";
import { ChartLegend, type LegendItem } from "./ChartLegend";

export interface TrendBar {
  value: number;
  color: string;
  label: string;
  /** Whether it is that of the current week. */
  current: boolean;
}

interface TrendBarChartProps {
  bars: readonly TrendBar[];
  /** A dashed line over the bars, with one value for each. */
  line?: readonly number[];
  lineColor?: string;
  legend: readonly LegendItem[];
}

const CHART_HEIGHT = 160;
const LABEL_HEIGHT = 24;
const PLOT_HEIGHT = CHART_HEIGHT - LABEL_HEIGHT;

export function TrendBarChart({ bars, line = [], lineColor, legend }: TrendBarChartProps) {
  const [width, setWidth] = useState(0);
  return (
    <View>
      <View
        accessible
        aria-label={bars.map(({ label, value }) => `${label}: ${value}`).join(", ")}
        style={{ height: CHART_HEIGHT }}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      >
        {width > 0 && (
          <>
            <Plot bars={bars} line={line} lineColor={lineColor} width={width} />
            <Labels bars={bars} width={width} />
          </>
        )}
      </View>
      <ChartLegend items={legend} />
    </View>
  );
}

interface PlotProps extends Required<Pick<TrendBarChartProps, "bars" | "line">> {
  lineColor: string | undefined;
  width: number;
}

function Plot({ bars, line, lineColor, width }: PlotProps) {
  const values = bars.map(({ value }) => value);
  const { bottom, top } = barRange([...values, ...line]);
  // A line along the edge would lose half of its thickness there.
  const toY = (value: number) => 1 + ((top - value) / (top - bottom)) * (PLOT_HEIGHT - 2);
  const { barWidth, lefts } = spreadBars(bars.length, width);
  return (
    <>
      <Rising key={values.join()} baseY={toY(0)}>
        <Svg width={width} height={PLOT_HEIGHT}>
          {bars.map(({ value, color, label }, index) => (
            <Path
              key={label}
              d={barPath(lefts[index] as number, barWidth, toY(0), toY(value))}
              fill={color}
            />
          ))}
        </Svg>
      </Rising>
      <View className="absolute">
        <Svg width={width} height={PLOT_HEIGHT}>
          <Path
            d={linePath(lefts, barWidth, line.map(toY))}
            stroke={lineColor}
            strokeWidth={1.5}
            strokeDasharray="5 4"
            fill="none"
          />
        </Svg>
      </View>
    </>
  );
}

const CORNER_PX = 4;

/** From the base up, or down for a value below 0, with round corners at that end. */
function barPath(left: number, width: number, baseY: number, endY: number): string {
  const right = left + width;
  const corner = Math.min(CORNER_PX, Math.abs(baseY - endY));
  const shoulderY = endY + Math.sign(baseY - endY) * corner;
  return [
    `M${left} ${baseY}V${shoulderY}Q${left} ${endY} ${left + corner} ${endY}`,
    `H${right - corner}Q${right} ${endY} ${right} ${shoulderY}V${baseY}Z`,
  ].join("");
}

/** Through the middle of the bars, and across the whole of the outer ones. */
function linePath(lefts: readonly number[], barWidth: number, ys: readonly number[]): string {
  if (ys.length === 0) return "";
  const middles = ys.map((y, index) => `L${(lefts[index] as number) + barWidth / 2} ${y}`);
  return `M${lefts[0]} ${ys[0]}${middles.join("")}H${(lefts.at(-1) as number) + barWidth}`;
}

/** Lets the bars grow out of their base when they appear. */
function Rising({ baseY, children }: { baseY: number; children: ReactNode }) {
  const scale = useSharedValue(0);
  useEffect(() => {
    scale.value = withTiming(1, { duration: 400 });
  }, [scale]);
  const style = useAnimatedStyle(() => ({ transform: [{ scaleY: scale.value }] }));
  return (
    <AnimatedView style={[{ transformOrigin: [0, baseY, 0] }, style]}>{children}</AnimatedView>
  );
}

const MAX_LABELS = 8;

function Labels({ bars, width }: { bars: readonly TrendBar[]; width: number }) {
  const { barWidth, lefts } = spreadBars(bars.length, width);
  // Of many bars every other one has a label, and the last one always has.
  const labelStep = bars.length > MAX_LABELS ? 2 : 1;
  // A label may use the room of those that are left out beside it.
  const boxWidth = (width / bars.length) * labelStep;
  return bars.map(({ label, current }, index) =>
    (bars.length - 1 - index) % labelStep === 0 ? (
      <Text
        key={label}
        numberOfLines={1}
        maxFontSizeMultiplier={1.3}
        className={`absolute text-center text-[9px] ${current ? "font-semibold text-foreground" : "text-muted"}`}
        style={{
          top: PLOT_HEIGHT + 6,
          left: (lefts[index] as number) + (barWidth - boxWidth) / 2,
          width: boxWidth,
        }}
      >
        {label}
      </Text>
    ) : null,
  );
}
