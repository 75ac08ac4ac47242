import { useState } from "react";
import { Text, View } from "react-native";
import { FormActionBar } from "@/ui/forms/FormActionBar";
import { FormField } from "@/ui/forms/FormField";
import { SwitchRow } from "@/ui/forms/SwitchRow";
import { Divider } from "@/ui/lists/Divider";
import { SectionHeader } from "@/ui/lists/SectionHeader";
import { showToast } from "@/ui/overlays/ToastHost";
import { useColors } from "@/ui/theme/theme";
import { Button } from "../Button";
import { ErrorText } from "../ErrorText";
import { MutedText } from "../MutedText";

const HOURS_ERROR = "Enter between 1 and 168 hours";

export function FormSection() {
  const { fabAi } = useColors();
  const [isOn, setIsOn] = useState(true);
  const switchProps = { value: isOn, onValueChange: setIsOn };
  return (
    <View className="gap-4">
      <FormField label="Name" placeholder="Oatmeal with berries" />
      <FormField
        label="Amount"
        defaultValue="250"
        labelRight={<Text className="text-xs text-tint">per 100 g</Text>}
        trailing={<Button label="Use" variant="secondary" size="md" />}
      />
      <View className="gap-1.5">
        <FormField label="Hours" defaultValue="200" />
        <ErrorText>{HOURS_ERROR}</ErrorText>
        <MutedText>An explanation</MutedText>
        <MutedText size="small">A small one, beside what it explains</MutedText>
        <MutedText size="fine">What few people need to read</MutedText>
      </View>
      <FormField label="API key" defaultValue="a secret" secureTextEntry />
      <FormField label="Note" multiline numberOfLines={3} className="min-h-[88px]" />
      <View className="rounded-card bg-card">
        <SwitchRow title="Reminders" {...switchProps} />
        <Divider />
        <SwitchRow
          title="Sync"
          subtitle="Sends your entries to your account and brings back what other devices added"
          loading
          {...switchProps}
        />
        <Divider />
        <SwitchRow title="Disabled" disabled {...switchProps} />
      </View>
      <FormActionBar
        mainLabel="Save"
        onMain={() => showToast("Saved")}
        onBack={() => showToast("Back")}
        onMore={() => showToast("More")}
        onForward={() => showToast("Forward")}
        forwardDisabled={!isOn}
      />
      <FormActionBar
        size="md"
        mainLabel="Estimate the calories"
        mainColor={fabAi}
        mainLoading={!isOn}
        onMain={() => showToast("Estimate")}
        onMore={() => showToast("More")}
      />
      <SectionHeader label="With an action" action={<Text className="text-tint">Edit</Text>} />
    </View>
  );
}
