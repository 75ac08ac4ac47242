import type { ParseKeys } from "i18next";
import type { LucideIcon } from "lucide-react-native";
import type { ReactNode } from "react";
import { useTranslation } from "react-i18next";
import type { Palette } from "@/ui/theme/palette";
import { useColors } from "@/ui/theme/theme";
import { ScreenHeader } from "./ScreenHeader";

/** The title of a screen, and what tells in which of its cases the user is. */
export interface HeaderStyle {
  titleKey: ParseKeys;
  Icon?: LucideIcon;
  /** The icon's colour. */
  accentKey?: keyof Palette;
  /** The header's background. */
  tintKey?: keyof Palette;
}

interface ModeHeaderProps {
  style: HeaderStyle;
  left?: ReactNode;
  right?: ReactNode;
}

/** The header of a screen that opens over the tabs. */
export function ModeHeader({ style, left, right }: ModeHeaderProps) {
  const { Icon, accentKey = "sub", tintKey, titleKey } = style;
  const { t } = useTranslation();
  const colors = useColors();
  return (
    <ScreenHeader
      title={t(titleKey)}
      titleIcon={Icon && <Icon size={15} color={colors[accentKey]} />}
      tintColor={tintKey && colors[tintKey]}
      left={left}
      right={right}
    />
  );
}
