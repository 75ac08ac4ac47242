import { router } from "expo-router";
import Info from "lucide-react-native/icons/info";
import MessageSquare from "lucide-react-native/icons/message-square";
import Settings from "lucide-react-native/icons/settings";
import User from "lucide-react-native/icons/user";
import { useTranslation } from "react-i18next";
import { links } from "@/platform/links";
import { DropdownMenu, type DropdownMenuProps } from "@/ui/overlays/DropdownMenu";
import type { MenuItem } from "@/ui/overlays/DropdownMenuHost";
import { useColors } from "@/ui/theme/theme";
import { buildFeedbackMailto } from "./feedbackMail";

interface HeaderMenuProps extends Pick<DropdownMenuProps, "align" | "showDot"> {
  /** Ways to other screens, which follow the settings. */
  screenItems?: readonly MenuItem[];
  extraItems?: readonly MenuItem[];
  trailingItems?: readonly MenuItem[];
  showProfile?: boolean;
  hideSettings?: boolean;
}

/** The standard menu of a screen's header, with the screen's own items in it. */
export function HeaderMenu({
  screenItems = [],
  extraItems = [],
  trailingItems = [],
  showProfile = false,
  hideSettings = false,
  align,
  showDot,
}: HeaderMenuProps) {
  const { t } = useTranslation();
  const { sub } = useColors();
  const icon = { size: 18, color: sub };

  const profile: MenuItem = {
    label: t("profile.title"),
    icon: <User {...icon} />,
    onPress: () => router.push("/profile"),
  };
  const settings: MenuItem = {
    label: t("settings.title"),
    icon: <Settings {...icon} />,
    onPress: () => router.push("/settings"),
  };
  const about: MenuItem = {
    label: t("settings.about"),
    icon: <Info {...icon} />,
    onPress: () => router.push("/about"),
  };
  const feedback: MenuItem = {
    label: t("about.feedback"),
    icon: <MessageSquare {...icon} />,
    onPress: () => links.open(buildFeedbackMailto()),
  };

  const items = [
    ...(showProfile ? [profile] : []),
    ...(hideSettings ? [] : [settings]),
    ...screenItems,
    ...asGroup(extraItems),
    ...asGroup([about, feedback]),
    ...asGroup(trailingItems),
  ];
  return <DropdownMenu items={items} align={align} showDot={showDot} />;
}

function asGroup(items: readonly MenuItem[]): MenuItem[] {
  return items.map((item, index) => (index === 0 ? { ...item, separatorBefore: true } : item));
}
