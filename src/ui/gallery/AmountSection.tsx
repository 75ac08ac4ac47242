import { useState } from "react";
import { View } from "react-native";
import { AmountCard } from "@/ui/amounts/AmountCard";
import { NumberStepper } from "@/ui/amounts/NumberStepper";
import { AddFormSheets } from "@/ui/forms/AddFormSheets";
import { HelpButton } from "@/ui/help/HelpButton";
import { useAppAlert } from "@/ui/overlays/useAppAlert";
import { Button } from "../Button";

const PRESETS = [
  { labelKey: "addEntry.weightPresetSmall", value: 100 },
  { labelKey: "addEntry.weightPresetMedium", value: 150 },
  { labelKey: "addEntry.weightPresetLarge", value: 250 },
  { labelKey: "addEntry.weightPresetXl", value: 400 },
] as const;

export function AmountSection() {
  const [grams, setGrams] = useState("150");
  const [weight, setWeight] = useState("70.5");
  const [pieces, setPieces] = useState(1);
  const { alertMsg, showAlert, clearAlert } = useAppAlert();
  return (
    <View className="gap-6">
      <AmountCard
        label="Weight (g)"
        value={grams}
        onChange={setGrams}
        unit="g"
        step={1}
        min={1}
        deltas={[-25, -10, 10, 25]}
        presets={PRESETS}
        sliderTicks={[0, 100, 150, 250, 400]}
        sliderStep={5}
        showKcalAndPieces
        per100gKcal={pieces === 1 ? null : 52.46}
        pieceCount={pieces}
        onChangePieces={setPieces}
      />
      <NumberStepper
        label="Body weight"
        value={weight}
        onChange={setWeight}
        unit="kg"
        step={0.1}
        decimals={1}
        min={0}
        deltas={[-0.5, -0.1, 0.1, 0.5]}
      />
      <NumberStepper
        label="Not available"
        value={weight}
        onChange={setWeight}
        unit=""
        step={1}
        min={0}
        deltas={[10]}
        disabled
      />
      <View className="flex-row items-center gap-2">
        <Button size="md" label="Alert" onPress={() => showAlert("The weight is missing.")} />
        <HelpButton sheetKey="addWeight" />
      </View>
      <AddFormSheets
        screenKey="addWeight"
        fieldKeys={["weightKg", "musclePct"]}
        alertMsg={alertMsg}
        clearAlert={clearAlert}
      />
    </View>
  );
}
