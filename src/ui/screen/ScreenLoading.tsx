import { ActivityIndicator } from "react-native";
import { FadeIn } from "react-native-reanimated";
import { AnimatedView } from "@/ui/theme/animated";
import { useColors } from "@/ui/theme/theme";

/** Fills the place of a list that is still loading. */
export function ScreenLoading() {
  const { tabTint } = useColors();
  return (
    <AnimatedView entering={APPEARING} className="grow items-center justify-center">
      <ActivityIndicator size="large" color={tabTint} />
    </AnimatedView>
  );
}

/** Most lists are there before it would be seen. */
const APPEARING = FadeIn.delay(150);
