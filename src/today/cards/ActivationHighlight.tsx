import type { ReactNode } from "react";
import { View } from "react-native";
import { ModeFade } from "@/today/screenMode/ModeFade";
import { RadialGlow } from "@/today/screenMode/RadialGlow";

interface ActivationHighlightProps {
  active: boolean;
  color: string;
  children: ReactNode;
}

/** Lets a card glow from its upper edge while a mode is active. */
export function ActivationHighlight({ active, color, children }: ActivationHighlightProps) {
  return (
    <View>
      {children}
      <ModeFade visible={active} className="absolute inset-0 overflow-hidden rounded-card">
        <RadialGlow centers={TOP_CENTER} radius={85} color={color} opacity={0.22} />
      </ModeFade>
    </View>
  );
}

const TOP_CENTER = [{ x: 50, y: 0 }];
