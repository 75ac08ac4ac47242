import { router, useNavigation } from "expo-router";
import type { ComponentType } from "react";
import { View } from "react-native";
import { FormActionBar } from "@/ui/forms/FormActionBar";
import { useSaveGuard } from "@/ui/forms/useSaveGuard";
import { HeaderActionsRow } from "@/ui/header/HeaderActionsRow";
import { HeaderBackButton } from "@/ui/header/HeaderBackButton";
import { ListHeaderMenu } from "@/ui/header/ListHeaderMenu";
import { ScreenHeader } from "@/ui/header/ScreenHeader";
import { useHeaderMenu } from "@/ui/header/useHeaderMenu";
import { HelpButton } from "@/ui/help/HelpButton";
import { SectionHeader } from "@/ui/lists/SectionHeader";
import { ScreenBody } from "@/ui/screen/ScreenBody";
import { useRouteParams } from "@/ui/screen/useRouteParams";
import { AmountSection } from "./AmountSection";
import { AppearanceSection } from "./AppearanceSection";
import { BadgeSection } from "./BadgeSection";
import { ButtonSection } from "./ButtonSection";
import { CardSection } from "./CardSection";
import { ChoiceSection } from "./ChoiceSection";
import { DraftSection } from "./DraftSection";
import { EntryRowSection } from "./EntryRowSection";
import { FoodNameSection } from "./FoodNameSection";
import { FormSection } from "./FormSection";
import { HelpSection } from "./HelpSection";
import { MenuSection } from "./MenuSection";
import { OverlaySection } from "./OverlaySection";
import { PortionSection } from "./PortionSection";
import { ProgressSection } from "./ProgressSection";
import { RowSection } from "./RowSection";
import { SavingSection, saveSlowly } from "./SavingSection";

const SECTIONS: Record<string, ComponentType> = {
  Appearance: AppearanceSection,
  Buttons: ButtonSection,
  Forms: FormSection,
  Saving: SavingSection,
  Overlays: OverlaySection,
  Menus: MenuSection,
  Help: HelpSection,
  Cards: CardSection,
  Rows: RowSection,
  "Entry rows": EntryRowSection,
  Drafts: DraftSection,
  "Food names": FoodNameSection,
  Portions: PortionSection,
  Badges: BadgeSection,
  Choices: ChoiceSection,
  Progress: ProgressSection,
  Amounts: AmountSection,
};

/**
 * Every control in all its states, or only those of one section: `?section=Buttons`. A footer under
 * it stays in place (`&footer=pinned`) or follows the keyboard (`&footer=following`).
 */
export function GalleryPage() {
  const { section, footer } = useRouteParams();
  const shown = Object.entries(SECTIONS).filter(([name]) => !section || name === section);

  const { save, isSaving } = useSaveGuard(async () => {
    await saveSlowly();
    return router.back;
  });

  useHeaderMenu(useNavigation(), () => ({
    headerShown: true,
    header: () => (
      <ScreenHeader
        title={section ?? "Controls"}
        left={<HeaderBackButton />}
        right={
          <HeaderActionsRow>
            <HelpButton sheetKey="aiEstimate" />
            <ListHeaderMenu removeAllLabel="Remove all" updateSystemFoodsLabel="Update foods" />
          </HeaderActionsRow>
        }
      />
    ),
  }));

  return (
    <ScreenBody
      saving={isSaving}
      footer={
        footer && (
          <FormActionBar
            mainLabel="Save"
            onMain={save}
            mainLoading={isSaving}
            onBack={() => router.back()}
          />
        )
      }
      footerFollowsKeyboard={footer === "following"}
    >
      <View className="gap-8">
        {shown.map(([name, Section]) => (
          <View key={name}>
            <SectionHeader label={name} uppercase className="mb-3" />
            <Section />
          </View>
        ))}
      </View>
    </ScreenBody>
  );
}
