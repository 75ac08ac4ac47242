import type { ReactNode } from "react";
import { ScrollView, View } from "react-native";
import { GestureDetector } from "react-native-gesture-handler";
import type { useDaySwipe } from "@/today/useDaySwipe";
import { AnimatedView } from "@/ui/theme/animated";
import type { useCompactView } from "./useCompactView";

interface DayLayoutProps {
  compact: ReturnType<typeof useCompactView>;
  /** Of the part above the macros. */
  swipe: ReturnType<typeof useDaySwipe>;
  head: ReactNode;
  calories: ReactNode;
  /** Null where there are none to show. */
  macros: ReactNode;
  log: ReactNode;
}

/** The cards above the log, which follow the finger into the compact view. */
export function DayLayout({ compact, swipe, head, calories, macros, log }: DayLayoutProps) {
  const { isCrowded } = compact;
  // In a browser a drag would scroll the page in place of folding the cards.
  const foldTouchAction = isCrowded ? "pan-y" : "none";
  return (
    <ScrollView
      ref={compact.screen}
      scrollEnabled={isCrowded}
      className="flex-1"
      contentContainerClassName={isCrowded ? "" : "flex-1"}
      showsVerticalScrollIndicator={false}
      onLayout={compact.measureScreen}
    >
      <GestureDetector gesture={swipe} touchAction="pan-y">
        <View collapsable={false} className="z-10 px-5 pt-4" onLayout={compact.measureTop}>
          {head}
          <GestureDetector gesture={compact.unfoldDrag} touchAction={foldTouchAction}>
            <View collapsable={false}>{calories}</View>
          </GestureDetector>
        </View>
      </GestureDetector>
      {macros ? (
        <AnimatedView
          pointerEvents="box-none"
          // As wide as the screen, or it would cut off the card's shadow.
          className="z-10 overflow-hidden px-5"
          style={compact.areaStyle}
        >
          <GestureDetector gesture={compact.foldDrag} touchAction={foldTouchAction}>
            <AnimatedView
              collapsable={false}
              // The card and its shadow fade as one picture.
              needsOffscreenAlphaCompositing
              renderToHardwareTextureAndroid
              className="origin-top will-change-transform"
              style={compact.macrosStyle}
              onLayout={compact.measureMacros}
            >
              {macros}
            </AnimatedView>
          </GestureDetector>
        </AnimatedView>
      ) : (
        <View className="h-3" />
      )}
      <ScrollView
        ref={compact.log}
        // It begins under the rounded corners of the card above.
        className={`-mt-3 ${isCrowded ? "grow-0 shrink-0" : "flex-1"}`}
        contentContainerClassName="px-5"
        showsVerticalScrollIndicator={false}
      >
        <AnimatedView style={compact.spacerStyle} />
        <View
          // A layer of its own in a browser, which would paint the log anew as it moves.
          className="will-change-transform"
          onLayout={compact.measureLog}
        >
          {log}
        </View>
        <AnimatedView style={compact.endStyle} />
      </ScrollView>
    </ScrollView>
  );
}
