import { usePathname, useSegments } from "expo-router";
import {
  createContext,
  Fragment,
  type ReactNode,
  type Ref,
  useCallback,
  useContext,
  useEffect,
  useMemo,
  useRef,
  useState,
} from "react";
import { useTranslation } from "react-i18next";
import { Pressable, ScrollView, StyleSheet, Text, useWindowDimensions, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { moveFocus } from "@/platform/screen/moveFocus";
import { onBackPress } from "@/platform/screen/onBackPress";
import { Divider } from "@/ui/lists/Divider";
import { UnreadDot } from "@/ui/lists/UnreadDot";
import { Backdrop } from "./Backdrop";
import { DoubleTapShield } from "./TouchShield";

export interface MenuItem {
  label: string;
  /** Only needed where two may have the same label. */
  id?: string;
  icon: ReactNode;
  onPress: () => void;
  destructive?: boolean;
  /** Never drawn above the first item. */
  separatorBefore?: boolean;
  /** An unread dot after the label. */
  badge?: boolean;
  /** Whether it is the current choice, where the menu offers several. */
  selected?: boolean;
}

export interface MenuRequest {
  /** Where the trigger is in the window. */
  anchor: { x: number; y: number; width: number; height: number };
  items: readonly MenuItem[];
  align: "left" | "right";
  /** Gets the focus back when the menu closes. */
  trigger?: View | null;
}

interface MenuHost {
  openMenu(request: MenuRequest): void;
  closeMenu(): void;
}

const HostContext = createContext<MenuHost | null>(null);

export function useDropdownMenuHost(): MenuHost {
  const host = useContext(HostContext);
  if (!host) throw new Error("useDropdownMenuHost must be used within DropdownMenuHost");
  return host;
}

/** Draws the one open menu over its children. */
export function DropdownMenuHost({ children }: { children: ReactNode }) {
  const pathname = usePathname();
  // The same for all tabs, which one may well change in haste.
  const [screen] = useSegments();
  const [menu, setMenu] = useState<{ request: MenuRequest; number: number } | null>(null);
  const [menuPathname, setMenuPathname] = useState(pathname);
  if (menuPathname !== pathname) {
    setMenuPathname(pathname);
    setMenu(null);
  }

  const closeMenu = useCallback(() => setMenu(null), []);
  const openMenu = useCallback(
    (request: MenuRequest) =>
      setMenu((previous) => ({ request, number: (previous?.number ?? 0) + 1 })),
    [],
  );
  const host = useMemo(() => ({ openMenu, closeMenu }), [openMenu, closeMenu]);

  return (
    <HostContext.Provider value={host}>
      <View className="flex-1">
        {/* Without `collapsable` the phone would move all screens to another parent at each menu. */}
        <View collapsable={false} aria-hidden={menu !== null} className="flex-1">
          {children}
        </View>
        {menu && <OpenMenu key={menu.number} {...menu.request} onClose={closeMenu} />}
        <DoubleTapShield scene={`${screen} ${menu?.number}`} />
      </View>
    </HostContext.Provider>
  );
}

const MIN_WIDTH = 170;
const EDGE_MARGIN = 8;
const ANCHOR_GAP = 4;

function OpenMenu(props: MenuRequest & { onClose: () => void }) {
  const { anchor, items, align, trigger, onClose } = props;
  const { t } = useTranslation();
  const window = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const [width, setWidth] = useState<number | null>(null);
  const top = anchor.y + anchor.height + ANCHOR_GAP;

  useEffect(() => onBackPress(onClose), [onClose]);

  const firstRow = useRef<View>(null);
  const isShown = width !== null;
  useEffect(() => {
    if (!isShown) return;
    moveFocus(firstRow.current);
    return () => moveFocus(trigger ?? null);
  }, [isShown, trigger]);

  return (
    <View style={StyleSheet.absoluteFill}>
      <Backdrop onPress={onClose} accessibilityLabel={t("common.close")} />
      <View
        role="menu"
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        className="absolute rounded-xl border border-border bg-card"
        style={[
          SHADOW,
          {
            // Laid out from the window's edge, so that every row finds all the room there is.
            left: EDGE_MARGIN,
            transform: [
              { translateX: menuLeft(anchor, align, width ?? 0, window.width) - EDGE_MARGIN },
            ],
            top,
            minWidth: MIN_WIDTH,
            maxWidth: window.width - 2 * EDGE_MARGIN,
            maxHeight: window.height - top - insets.bottom - EDGE_MARGIN,
            opacity: isShown ? 1 : 0,
          },
        ]}
      >
        <ScrollView className="shrink grow-0" contentContainerClassName="py-1.5">
          {items.map((item, index) => (
            <Fragment key={item.id ?? item.label}>
              {item.separatorBefore && index > 0 && <Divider className="mx-4 my-1" />}
              <MenuRow
                {...item}
                ref={index === 0 ? firstRow : undefined}
                onPress={() => {
                  onClose();
                  item.onPress();
                }}
              />
            </Fragment>
          ))}
        </ScrollView>
      </View>
    </View>
  );
}

/** Where the menu begins: in line with its anchor's edge, and always whole in the window. */
export function menuLeft(
  anchor: MenuRequest["anchor"],
  align: MenuRequest["align"],
  menuWidth: number,
  windowWidth: number,
): number {
  const wanted = align === "left" ? anchor.x : anchor.x + anchor.width - menuWidth;
  return Math.max(EDGE_MARGIN, Math.min(wanted, windowWidth - menuWidth - EDGE_MARGIN));
}

function MenuRow(props: MenuItem & { ref?: Ref<View> }) {
  const { label, icon, onPress, destructive = false, badge = false, selected, ref } = props;
  const { t } = useTranslation();
  return (
    <Pressable
      ref={ref}
      role="menuitem"
      accessibilityLabel={label}
      aria-valuetext={badge ? t("common.unread") : undefined}
      aria-selected={selected}
      onPress={onPress}
      className="min-h-12 flex-row items-center gap-4 px-4 py-2.5 active:bg-border/50"
    >
      <View>{icon}</View>
      <Text
        className={`shrink text-[15px] leading-5 ${destructive ? "text-danger-strong" : "text-foreground"}`}
      >
        {label}
      </Text>
      {badge && <UnreadDot />}
    </Pressable>
  );
}

const SHADOW = {
  shadowColor: "#000000",
  shadowOffset: { width: 0, height: 4 },
  shadowOpacity: 0.15,
  shadowRadius: 12,
  elevation: 8,
};
