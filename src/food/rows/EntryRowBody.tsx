import { Fragment, type ReactNode } from "react";
import { Text, type TextStyle, View } from "react-native";
import { interpolateColor, useAnimatedStyle } from "react-native-reanimated";
import type { MacroGrams } from "@/records/macros.types";
import { RowCard } from "@/ui/lists/RowCard";
import { TagBadge } from "@/ui/lists/TagBadge";
import type { Palette } from "@/ui/theme/palette";
import { useColors, useShadows } from "@/ui/theme/theme";
import { useAnimatedTarget } from "@/ui/theme/useAnimatedTarget";
import { roundTo, roundWhole } from "@/values/numbers";

export interface EntryRowBodyProps extends Partial<MacroGrams> {
  name: string;
  /** The value on the right; `unit` says what it is if not kcal. */
  kcal: number;
  unit?: string;
  kcalPrefix?: string;
  kcalColor?: string;
  decimals?: number;
  /** Drawn as something that doesn't count now. */
  dim?: boolean;
  /** Stands before the name. */
  badgeIcon?: ReactNode;
  /** Takes the place of pieces, grams, macros and hint. */
  subtitle?: string;
  /** Grams. */
  quantity?: number;
  /** Shown from two on. */
  pieces?: number | null;
  tagName?: string;
  /** Key of a tag colour. */
  tagColor?: string;
  /** Stands at the end of the second line. */
  trailingBadge?: ReactNode;
  /** Draws a line around the card. */
  borderColor?: string;
  /** Lets a long name have several lines. */
  wrapName?: boolean;
  /** A note at the end of the second line's text. */
  hint?: string;
  variant?: "default" | "draft";
  /** Makes the row a button. */
  onPress?: () => void;
}

/**
 * The card of one food, or of anything else with a name and a figure.
 *
 *     <EntryRowBody name={food.name} kcal={food.kcal_per_100} quantity={100} onPress={choose} />
 */
export function EntryRowBody(props: EntryRowBodyProps) {
  const { dim = false, variant = "default", borderColor, onPress } = props;
  const dimming = useDimming(dim, variant);
  return (
    <RowCard onPress={onPress} style={[dimming, borderColor && { borderWidth: 1, borderColor }]}>
      <NameLine {...props} />
      <DetailLine {...props} />
    </RowCard>
  );
}

const DIMMING = { duration: 200 };

/** Lets the card sink into the background. */
function useDimming(dim: boolean, variant: "default" | "draft") {
  const { card, divider, cardDisabled } = useColors();
  const { shadowOpacity, elevation } = useShadows().row;
  const dimmed = useAnimatedTarget(dim ? 1 : 0, DIMMING);
  const normal = variant === "draft" ? divider : card;
  return useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(dimmed.value, [0, 1], [normal, cardDisabled]),
    shadowOpacity: shadowOpacity * (1 - dimmed.value),
    elevation: elevation * (1 - dimmed.value),
  }));
}

function NameLine({
  name,
  kcal,
  unit = "kcal",
  kcalPrefix = "",
  kcalColor,
  decimals = 0,
  dim,
  badgeIcon,
  wrapName,
}: EntryRowBodyProps) {
  const colorClassName = dim ? "text-muted" : "text-foreground";
  return (
    <View className="flex-row items-center gap-2">
      {badgeIcon}
      <Text
        numberOfLines={wrapName ? undefined : 1}
        className={`flex-1 text-[15px] font-semibold leading-5 ${colorClassName}`}
      >
        {name}
      </Text>
      <Text
        className={`text-[15px] font-semibold leading-5 ${colorClassName}`}
        style={!dim && kcalColor ? { color: kcalColor } : undefined}
      >
        {kcalPrefix}
        {roundTo(kcal, decimals).toFixed(decimals)}
        <Text className="text-xs font-light"> {unit}</Text>
      </Text>
    </View>
  );
}

function DetailLine(props: EntryRowBodyProps) {
  const { subtitle, tagName, tagColor = "", trailingBadge } = props;
  const colors = useColors();
  const details = subtitle ? [{ text: subtitle }] : listDetails(props, colors);
  if (details.length === 0 && !tagName && !trailingBadge) return null;
  return (
    <View className="flex-row items-center gap-1.5">
      <Text numberOfLines={1} className="flex-1 text-xs text-muted">
        {details.map(({ text, ...style }, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: they are parts of one text.
          <Fragment key={index}>
            {index > 0 && " · "}
            <Text style={style}>{text}</Text>
          </Fragment>
        ))}
      </Text>
      {tagName ? (
        <View className="max-w-[40%]">
          <TagBadge tag={{ name: tagName, color: tagColor }} />
        </View>
      ) : null}
      {trailingBadge}
    </View>
  );
}

interface Detail extends Pick<TextStyle, "color" | "fontWeight"> {
  text: string;
}

function listDetails(
  { pieces, quantity, fat, carbs, protein, fiber, hint }: EntryRowBodyProps,
  colors: Palette,
): Detail[] {
  const details: Detail[] = [];
  if (pieces && pieces > 1) {
    details.push({ text: `×${pieces}`, color: colors.text, fontWeight: "600" });
  }
  if (quantity && quantity > 0) details.push({ text: `${roundTo(quantity, 2)} g` });
  if (fat !== undefined && carbs !== undefined && protein !== undefined) {
    details.push({ text: grams(fat), color: colors.macroFat });
    details.push({ text: grams(carbs), color: colors.macroCarbs });
    details.push({ text: grams(protein), color: colors.macroProtein });
    if (fiber !== undefined) details.push({ text: grams(fiber), color: colors.macroFiber });
  }
  if (hint) details.push({ text: hint, color: `${colors.sub}${THREE_QUARTERS}` });
  return details;
}

/** Of opacity, as the last two digits of a colour. */
const THREE_QUARTERS = "bf";

function grams(amount: number): string {
  return `${roundWhole(amount)}g`;
}
