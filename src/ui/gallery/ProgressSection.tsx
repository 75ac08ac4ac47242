import { useState } from "react";
import { Pressable, Text, View } from "react-native";
import { AnimatedNumber } from "@/ui/amounts/AnimatedNumber";
import { MacroBar } from "@/ui/amounts/MacroBar";
import { StepProgress } from "@/ui/forms/StepProgress";
import { useColors } from "@/ui/theme/theme";

const STEPS = ["Product", "Amount & weight", "Macros", "Summary"];

export function ProgressSection() {
  const colors = useColors();
  const [eaten, setEaten] = useState(52);
  const [step, setStep] = useState(2);
  const barColors = {
    textColor: colors.text,
    subColor: colors.sub,
    trackColor: colors.divider,
  };
  return (
    <View>
      <StepProgress steps={STEPS} current={step} onStepPress={setStep} maxReachable={3} />
      <MacroBar
        label="Protein"
        consumed={eaten}
        goal={70}
        fill={eaten / 70}
        thresholdValue={45}
        color={colors.macroProtein}
        {...barColors}
      />
      <MacroBar
        label="Carbs"
        consumed={eaten * 2}
        goal={130}
        fill={(eaten * 2) / 130}
        stackedValue={40}
        stackedFill={40 / 130}
        stackedColor={colors.simulation}
        thresholdValue={100}
        color={colors.macroCarbs}
        {...barColors}
      />
      <MacroBar label="Fat" consumed={eaten} fill={0} color={colors.macroFat} {...barColors} />
      <MacroBar
        hideLabelRow
        label="Energy"
        consumed={eaten * 30}
        goal={2400}
        fill={(eaten * 30) / 2400}
        barHeight={8}
        color={colors.tabTint}
        gradientEndColor={colors.tabTintLight}
        {...barColors}
      />
      <View className="mt-4 flex-row items-center gap-4">
        <AnimatedNumber value={eaten} className="text-2xl font-bold text-foreground" />
        {[-30, 7, 40].map((change) => (
          <Pressable key={change} role="button" onPress={() => setEaten(eaten + change)}>
            <Text className="p-3 text-tint">{`${change} g`}</Text>
          </Pressable>
        ))}
      </View>
    </View>
  );
}
