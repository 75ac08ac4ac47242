import { usePathname } from "expo-router";
import { useEffect, useRef, useState } from "react";
import { useLingering } from "@/ui/useLingering";
import { useStableCallback } from "@/ui/useStableCallback";

/** The screens with the basket button. */
const BASKET_FAB_ROUTES = ["/", "/history", "/dishes", "/food-library"];

/** By then the button has slid in. */
const HINT_DELAY_MS = 600;
/** By then it has slid out. */
const UNMOUNT_DELAY_MS = 300;

interface BasketFabInput {
  itemsLength: number;
  suppressHint: boolean;
  onHintShow: () => void;
}

/** Whether the basket button is on screen, and whether it tells what it is for. */
export function useBasketFabVisibility({ itemsLength, suppressHint, onHintShow }: BasketFabInput) {
  const pathname = usePathname();
  const hasItems = itemsLength > 0;
  const [showHint, setShowHint] = useState(false);
  const startHint = useStableCallback(() => {
    onHintShow();
    setShowHint(true);
  });

  const lastLength = useRef(0);
  useEffect(() => {
    const wasEmpty = lastLength.current === 0;
    lastLength.current = itemsLength;
    if (!wasEmpty || itemsLength === 0 || suppressHint) return;
    const timer = setTimeout(startHint, HINT_DELAY_MS);
    return () => clearTimeout(timer);
  }, [itemsLength, suppressHint, startHint]);

  return {
    pathname,
    visible: hasItems && BASKET_FAB_ROUTES.includes(pathname),
    rendered: useLingering(hasItems, UNMOUNT_DELAY_MS),
    showHint,
    setShowHint,
  };
}
