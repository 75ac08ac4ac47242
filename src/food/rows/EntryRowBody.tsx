/** @jsxImportSource react */

import type { ComponentProps, ReactNode } from "react";
import { Text, View } from "react-native";
import { interpolateColor, useAnimatedStyle } from "react-native-reanimated";
import { i18n } from "@/i18n/i18n";
import { localNumber } from "@/i18n/localNumber";
import type { MacroGrams } from "@/records/totals";
import { RowCard } from "@/ui/lists/RowCard";
import { TagBadge } from "@/ui/lists/TagBadge";
import type { Palette } from "@/ui/theme/palette";
import { useColors, useShadows } from "@/ui/theme/theme";
import { useAnimatedTarget } from "@/ui/theme/useAnimatedTarget";
import { useThemeStyles } from "@/ui/theme/useThemeStyles";
import { fmt1, roundTo, roundWhole } from "@/values/numbers";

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
  const { dim, variant, borderColor, onPress } = props;
  const card = {
    onPress,
    style: borderColor ? { borderWidth: 1, borderColor } : undefined,
    children: (
      <>
        <NameLine {...props} />
        <DetailLine {...props} />
      </>
    ),
  };
  // Most rows are never dimmed, and do without an animated style.
  if (dim === undefined && variant === undefined) return <RowCard {...card} />;
  return <DimmableCard {...card} dim={dim} variant={variant} />;
}

const DIMMING = { duration: 200 };

/** A card that can sink into the background. */
function DimmableCard({
  dim = false,
  variant = "default",
  style,
  ...cardProps
}: Pick<EntryRowBodyProps, "dim" | "variant"> & ComponentProps<typeof RowCard>) {
  const { card, divider, cardDisabled } = useColors();
  const { shadowOpacity, elevation } = useShadows().row;
  const dimmed = useAnimatedTarget(dim ? 1 : 0, DIMMING);
  const normal = variant === "draft" ? divider : card;
  const dimming = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(dimmed.value, [0, 1], [normal, cardDisabled]),
    shadowOpacity: shadowOpacity * (1 - dimmed.value),
    elevation: elevation * (1 - dimmed.value),
  }));
  return <RowCard {...cardProps} style={[dimming, style]} />;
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
  const styles = useThemeStyles(buildStyles);
  const colorStyle = dim ? styles.dimmed : undefined;
  return (
    <View style={styles.nameLine}>
      {badgeIcon}
      <Text numberOfLines={wrapName ? undefined : 1} style={[styles.name, colorStyle]}>
        {name}
      </Text>
      <Text style={[styles.value, kcalColor ? { color: kcalColor } : undefined, colorStyle]}>
        {kcalPrefix + localNumber(roundTo(fmt1(kcal), decimals).toFixed(decimals))}
        <Text style={styles.unit}> {unit}</Text>
      </Text>
    </View>
  );
}

function DetailLine(props: EntryRowBodyProps) {
  const { subtitle, tagName, tagColor = "", trailingBadge } = props;
  const styles = useThemeStyles(buildStyles);
  const details = subtitle ? [{ text: subtitle }] : listDetails(props);
  if (details.length === 0 && !tagName && !trailingBadge) return null;
  return (
    <View style={styles.detailLine}>
      <Text numberOfLines={1} aria-label={inSpeech(details)} style={styles.details}>
        {details.flatMap(({ text, style }, index) => [
          index > 0 ? " · " : "",
          style ? (
            <Text key={style} style={styles[style]}>
              {text}
            </Text>
          ) : (
            text
          ),
        ])}
      </Text>
      {tagName ? (
        <View style={styles.tag}>
          <TagBadge tag={{ name: tagName, color: tagColor }} />
        </View>
      ) : null}
      {trailingBadge}
    </View>
  );
}

interface Detail {
  text: string;
  style?: "pieces" | "hint" | keyof MacroGrams;
}

function listDetails({
  pieces,
  quantity,
  fat,
  carbs,
  protein,
  fiber,
  hint,
}: EntryRowBodyProps): Detail[] {
  const details: Detail[] = [];
  if (pieces && pieces > 1) details.push({ text: `×${pieces}`, style: "pieces" });
  if (quantity && quantity > 0) details.push({ text: localNumber(`${roundTo(quantity, 2)} g`) });
  if (fat !== undefined && carbs !== undefined && protein !== undefined) {
    details.push({ text: grams(fat), style: "fat" });
    details.push({ text: grams(carbs), style: "carbs" });
    details.push({ text: grams(protein), style: "protein" });
    if (fiber !== undefined) details.push({ text: grams(fiber), style: "fiber" });
  }
  if (hint) details.push({ text: hint, style: "hint" });
  return details;
}

/** Names the macros, which only their colours tell apart on screen. */
function inSpeech(details: readonly Detail[]): string {
  return details
    .map(({ text, style }) =>
      style && style !== "pieces" && style !== "hint"
        ? `${i18n.t(`today.${style}`)} ${text}`
        : text,
    )
    .join(", ");
}

function grams(amount: number): string {
  return `${roundWhole(amount)}g`;
}

/** Of opacity, as the last two digits of a colour. */
const THREE_QUARTERS = "bf";

function buildStyles(colors: Palette) {
  const strong = { fontSize: 15, lineHeight: 20, fontWeight: "600", color: colors.text } as const;
  return {
    nameLine: { flexDirection: "row", alignItems: "center", gap: 8 },
    name: { ...strong, flex: 1 },
    value: strong,
    unit: { fontSize: 12, lineHeight: 16, fontWeight: "300" },
    dimmed: { color: colors.sub },
    detailLine: { flexDirection: "row", alignItems: "center", gap: 6 },
    details: { flex: 1, fontSize: 12, lineHeight: 16, color: colors.sub },
    pieces: { color: colors.text, fontWeight: "600" },
    fat: { color: colors.macroFat },
    carbs: { color: colors.macroCarbs },
    protein: { color: colors.macroProtein },
    fiber: { color: colors.macroFiber },
    hint: { color: `${colors.sub}${THREE_QUARTERS}` },
    tag: { maxWidth: "40%" },
  } as const;
}
