/**
 * Turns a tag's colour key into the class names or the hex value to draw it with, and picks a key
 * for a new tag. Both lookups go through one function, which finds the palette entry in a map or
 * falls back to the first entry, so they agree on what an unknown key looks like. The palette
 * array is the single source: the key type, the map, the fallback and the picker's candidates all
 * come from it. Its order matters only at the front, where the default stands.
 */
interface TagColorStyle {
  /**
   * The key of the entry that was found, which can differ from the one asked for: null comes back
   * as "red".
   */
  key: TagColorKey;
  /**
   * The dark variants carry an opacity, as in "bg-red-900/30", so what lies behind the tag shows
   * through; the light ones are solid.
   */
  bg: string;
  text: string;
  /**
   * The same class in both schemes, and the one whose shade the entry's hex repeats.
   */
  dot: string;
  border: string;
}

/** An unknown key gets the first colour. */
export function getTagColorStyle(
  key: string | null | undefined,
  scheme: string | null | undefined,
): TagColorStyle {
  const color = tagColor(key);
  // Only the exact string "dark" gives the dark classes; null, undefined and any other value give
  // the light ones.
  return scheme === "dark"
    ? {
        key: color.key,
        bg: color.bgDark,
        text: color.textDark,
        dot: color.dot,
        border: color.borderDark,
      }
    : {
        key: color.key,
        bg: color.bgLight,
        text: color.textLight,
        dot: color.dot,
        border: color.borderLight,
      };
}

/** An unknown key gets the first colour. */
export function getTagColorHex(key: string | null | undefined): string {
  // Takes no scheme, because an entry has one hex for both: "tealDeep" gives "#0d9488" in light
  // and dark.
  return tagColor(key).hex;
}

/** A colour that is not in use yet, while there is one. */
export function pickRandomTagColor(usedKeys: readonly string[]): TagColorKey {
  // Duplicates and keys outside the palette change nothing here: of 20 colours, ["red", "red",
  // "gone"] still leaves 19.
  const unused = TAG_COLORS.filter((color) => !usedKeys.includes(color.key));
  // Once every colour is taken, the draw is from the whole palette and colours repeat. Without
  // this the list would be empty and each further tag would get the first colour.
  const candidates = unused.length > 0 ? unused : TAG_COLORS;
  // Math.random() stays below 1, so with 3 candidates the index is 0, 1 or 2. The list is never
  // empty, so the fallback is there for the type and not for a case that occurs.
  return (candidates[Math.floor(Math.random() * candidates.length)] ?? TAG_COLORS[0]).key;
}

/**
 * Reads two constants that are set further down, which works because it runs only when called. A
 * call made while this module is still loading, above those constants, would fail.
 */
function tagColor(key: string | null | undefined): TagColor {
  // The first entry is the default for null, undefined and unknown keys, so putting another colour
  // in front of red changes how all of those look.
  return colorsByKey.get(key) ?? TAG_COLORS[0];
}

// The style sheet is made from the class names found in the source, so each one stands here whole.
export const TAG_COLORS = [
  {
    key: "red",
    hex: "#ef4444",
    bgLight: "bg-red-100",
    bgDark: "bg-red-900/30",
    textLight: "text-red-700",
    textDark: "text-red-300",
    borderLight: "border-red-400",
    borderDark: "border-red-600",
    dot: "bg-red-500",
  },
  {
    key: "orange",
    hex: "#f97316",
    bgLight: "bg-orange-100",
    bgDark: "bg-orange-900/30",
    textLight: "text-orange-700",
    textDark: "text-orange-300",
    borderLight: "border-orange-400",
    borderDark: "border-orange-600",
    dot: "bg-orange-500",
  },
  {
    key: "amber",
    hex: "#f59e0b",
    bgLight: "bg-amber-100",
    bgDark: "bg-amber-900/30",
    textLight: "text-amber-700",
    textDark: "text-amber-300",
    borderLight: "border-amber-400",
    borderDark: "border-amber-600",
    dot: "bg-amber-500",
  },
  {
    key: "yellow",
    hex: "#eab308",
    bgLight: "bg-yellow-100",
    bgDark: "bg-yellow-900/30",
    textLight: "text-yellow-700",
    textDark: "text-yellow-300",
    borderLight: "border-yellow-400",
    borderDark: "border-yellow-600",
    dot: "bg-yellow-500",
  },
  {
    key: "lime",
    hex: "#84cc16",
    bgLight: "bg-lime-100",
    bgDark: "bg-lime-900/30",
    textLight: "text-lime-700",
    textDark: "text-lime-300",
    borderLight: "border-lime-400",
    borderDark: "border-lime-600",
    dot: "bg-lime-500",
  },
  {
    key: "green",
    hex: "#22c55e",
    bgLight: "bg-green-100",
    bgDark: "bg-green-900/30",
    textLight: "text-green-700",
    textDark: "text-green-300",
    borderLight: "border-green-400",
    borderDark: "border-green-600",
    dot: "bg-green-500",
  },
  {
    key: "emerald",
    hex: "#10b981",
    bgLight: "bg-emerald-100",
    bgDark: "bg-emerald-900/30",
    textLight: "text-emerald-700",
    textDark: "text-emerald-300",
    borderLight: "border-emerald-400",
    borderDark: "border-emerald-600",
    dot: "bg-emerald-500",
  },
  {
    key: "teal",
    hex: "#14b8a6",
    bgLight: "bg-teal-100",
    bgDark: "bg-teal-900/30",
    textLight: "text-teal-700",
    textDark: "text-teal-300",
    borderLight: "border-teal-400",
    borderDark: "border-teal-600",
    dot: "bg-teal-500",
  },
  {
    key: "cyan",
    hex: "#06b6d4",
    bgLight: "bg-cyan-100",
    bgDark: "bg-cyan-900/30",
    textLight: "text-cyan-700",
    textDark: "text-cyan-300",
    borderLight: "border-cyan-400",
    borderDark: "border-cyan-600",
    dot: "bg-cyan-500",
  },
  {
    key: "sky",
    hex: "#0ea5e9",
    bgLight: "bg-sky-100",
    bgDark: "bg-sky-900/30",
    textLight: "text-sky-700",
    textDark: "text-sky-300",
    borderLight: "border-sky-400",
    borderDark: "border-sky-600",
    dot: "bg-sky-500",
  },
  {
    key: "blue",
    hex: "#3b82f6",
    bgLight: "bg-blue-100",
    bgDark: "bg-blue-900/30",
    textLight: "text-blue-700",
    textDark: "text-blue-300",
    borderLight: "border-blue-400",
    borderDark: "border-blue-600",
    dot: "bg-blue-500",
  },
  {
    key: "indigo",
    hex: "#6366f1",
    bgLight: "bg-indigo-100",
    bgDark: "bg-indigo-900/30",
    textLight: "text-indigo-700",
    textDark: "text-indigo-300",
    borderLight: "border-indigo-400",
    borderDark: "border-indigo-600",
    dot: "bg-indigo-500",
  },
  {
    key: "violet",
    hex: "#8b5cf6",
    bgLight: "bg-violet-100",
    bgDark: "bg-violet-900/30",
    textLight: "text-violet-700",
    textDark: "text-violet-300",
    borderLight: "border-violet-400",
    borderDark: "border-violet-600",
    dot: "bg-violet-500",
  },
  {
    key: "purple",
    hex: "#a855f7",
    bgLight: "bg-purple-100",
    bgDark: "bg-purple-900/30",
    textLight: "text-purple-700",
    textDark: "text-purple-300",
    borderLight: "border-purple-400",
    borderDark: "border-purple-600",
    dot: "bg-purple-500",
  },
  {
    key: "fuchsia",
    hex: "#d946ef",
    bgLight: "bg-fuchsia-100",
    bgDark: "bg-fuchsia-900/30",
    textLight: "text-fuchsia-700",
    textDark: "text-fuchsia-300",
    borderLight: "border-fuchsia-400",
    borderDark: "border-fuchsia-600",
    dot: "bg-fuchsia-500",
  },
  {
    key: "pink",
    hex: "#ec4899",
    bgLight: "bg-pink-100",
    bgDark: "bg-pink-900/30",
    textLight: "text-pink-700",
    textDark: "text-pink-300",
    borderLight: "border-pink-400",
    borderDark: "border-pink-600",
    dot: "bg-pink-500",
  },
  {
    key: "rose",
    hex: "#f43f5e",
    bgLight: "bg-rose-100",
    bgDark: "bg-rose-900/30",
    textLight: "text-rose-700",
    textDark: "text-rose-300",
    borderLight: "border-rose-400",
    borderDark: "border-rose-600",
    dot: "bg-rose-500",
  },
  {
    key: "amberDeep",
    hex: "#d97706",
    bgLight: "bg-amber-200",
    bgDark: "bg-amber-800/40",
    textLight: "text-amber-800",
    textDark: "text-amber-200",
    borderLight: "border-amber-500",
    borderDark: "border-amber-700",
    dot: "bg-amber-600",
  },
  {
    key: "tealDeep",
    hex: "#0d9488",
    bgLight: "bg-teal-200",
    bgDark: "bg-teal-800/40",
    textLight: "text-teal-800",
    textDark: "text-teal-200",
    borderLight: "border-teal-500",
    borderDark: "border-teal-700",
    dot: "bg-teal-600",
  },
  {
    key: "violetDeep",
    hex: "#7c3aed",
    bgLight: "bg-violet-200",
    bgDark: "bg-violet-800/40",
    textLight: "text-violet-800",
    textDark: "text-violet-200",
    borderLight: "border-violet-500",
    borderDark: "border-violet-700",
    dot: "bg-violet-600",
  },
] as const;

/**
 * The "as const" on the palette keeps each entry's literal strings. Without it, key would widen to
 * string and the key type below would accept any text.
 */
type TagColor = (typeof TAG_COLORS)[number];
/**
 * A union of the palette's keys, "red" | "orange" and so on, which grows by itself when an entry
 * is added.
 */
export type TagColorKey = TagColor["key"];

/**
 * Built once on load, so it has to stay below the palette. The key type is wider than TagColorKey
 * so that any string, null or undefined can be looked up without a cast; those simply find
 * nothing. Keys must be unique: of two entries with the same key, the later one would win here
 * while the picker still counted both.
 */
const colorsByKey = new Map<string | null | undefined, TagColor>(
  TAG_COLORS.map((color) => [color.key, color]),
);
