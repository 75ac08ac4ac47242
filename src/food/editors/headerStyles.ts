import ClipboardPaste from "lucide-react-native/icons/clipboard-paste";
import FlaskConical from "lucide-react-native/icons/flask-conical";
import Library from "lucide-react-native/icons/library";
import Pencil from "lucide-react-native/icons/pencil";
import UtensilsCrossed from "lucide-react-native/icons/utensils-crossed";
import type { HeaderStyle } from "@/ui/header/ModeHeader";

/** The query of a route, of which a header reads some keys. */
export type RouteParams = Record<string, unknown>;

export type AddEntryHeaderMode =
  "simulation" | "entryEdit" | "quickAdd" | "fromPaste" | "library" | "new";
export type AddDishHeaderMode = "dishEdit" | "fromSimBasket" | "fromPaste" | "new";

const simulation = {
  Icon: FlaskConical,
  accentKey: "simulation",
  tintKey: "simulationBg",
} as const;
const edit = { Icon: Pencil, accentKey: "tabTint", tintKey: "entryEditBg" } as const;
const paste = { Icon: ClipboardPaste, accentKey: "paste", tintKey: "pasteBg" } as const;

const ADD_ENTRY_HEADER_STYLES: Record<AddEntryHeaderMode, HeaderStyle> = {
  simulation: { ...simulation, titleKey: "addEntry.editSimTitle" },
  entryEdit: { ...edit, titleKey: "addEntry.editTitle" },
  quickAdd: {
    Icon: UtensilsCrossed,
    accentKey: "warning",
    tintKey: "quickAddBg",
    titleKey: "addEntry.quickAddTitle",
  },
  fromPaste: { ...paste, titleKey: "addEntry.title" },
  library: { ...edit, Icon: Library, titleKey: "addEntry.libraryTitle" },
  new: { titleKey: "addEntry.title" },
};

const ADD_DISH_HEADER_STYLES: Record<AddDishHeaderMode, HeaderStyle> = {
  dishEdit: { ...edit, titleKey: "addDish.editTitle" },
  fromSimBasket: { ...simulation, titleKey: "addDish.createDish" },
  fromPaste: { ...paste, titleKey: "addDish.createDish" },
  new: { titleKey: "addDish.createDish" },
};

export function getAddEntryHeaderStyle(params: RouteParams): HeaderStyle {
  return ADD_ENTRY_HEADER_STYLES[getAddEntryHeaderMode(params)];
}

export function getAddDishHeaderStyle(params: RouteParams): HeaderStyle {
  return ADD_DISH_HEADER_STYLES[getAddDishHeaderMode(params)];
}

export function getAddEntryHeaderMode(params: RouteParams): AddEntryHeaderMode {
  if (params.simId) return "simulation";
  if (params.id || params.libraryId) return "entryEdit";
  if (params.library === "1") return "library";
  if (params.locked === "1") return "quickAdd";
  if (params.fromPaste === "1") return "fromPaste";
  return "new";
}

export function getAddDishHeaderMode(params: RouteParams): AddDishHeaderMode {
  if (params.id) return "dishEdit";
  if (params.fromSimulation) return "fromSimBasket";
  if (params.fromPaste === "1") return "fromPaste";
  return "new";
}
