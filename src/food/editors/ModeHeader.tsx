import type { ReactNode } from "react";
import { useTranslation } from "react-i18next";
import { ScreenHeader } from "@/ui/header/ScreenHeader";
import { useColors } from "@/ui/theme/theme";
import type { HeaderStyle } from "./headerStyles";

interface ModeHeaderProps {
  style: HeaderStyle;
  left?: ReactNode;
  right?: ReactNode;
}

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
