import type { ReactNode } from "react";
import { View } from "react-native";
import { SectionHeader } from "@/ui/lists/SectionHeader";

interface StepSectionProps {
  label: string;
  children: ReactNode;
}

export function StepSection({ label, children }: StepSectionProps) {
  return (
    <View>
      <SectionHeader uppercase label={label} />
      {children}
    </View>
  );
}
