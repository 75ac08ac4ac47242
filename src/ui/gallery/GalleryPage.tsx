import { useLocalSearchParams } from "expo-router";
import type { ComponentType } from "react";
import { ScrollView, View } from "react-native";
import { SectionHeader } from "../SectionHeader";
import { AmountSection } from "./AmountSection";
import { AppearanceSection } from "./AppearanceSection";
import { BadgeSection } from "./BadgeSection";
import { ButtonSection } from "./ButtonSection";
import { ChoiceSection } from "./ChoiceSection";
import { FormSection } from "./FormSection";
import { OverlaySection } from "./OverlaySection";
import { ProgressSection } from "./ProgressSection";

const SECTIONS: Record<string, ComponentType> = {
  Appearance: AppearanceSection,
  Buttons: ButtonSection,
  Forms: FormSection,
  Overlays: OverlaySection,
  Badges: BadgeSection,
  Choices: ChoiceSection,
  Progress: ProgressSection,
  Amounts: AmountSection,
};

/** Every control in all its states, or only those of one section: `?section=Buttons`. */
export function GalleryPage() {
  const { section } = useLocalSearchParams<{ section?: string }>();
  const shown = Object.entries(SECTIONS).filter(([name]) => !section || name === section);
  return (
    <ScrollView className="flex-1 bg-background" contentContainerClassName="gap-8 p-5 pb-10">
      {shown.map(([name, Section]) => (
        <View key={name}>
          <SectionHeader label={name} uppercase className="mb-3" />
          <Section />
        </View>
      ))}
    </ScrollView>
  );
}
