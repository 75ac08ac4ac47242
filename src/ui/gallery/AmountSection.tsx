import { useState } from "react";
import { View } from "react-native";
import { NumberSlider } from "../NumberSlider";
import { NumberStepper } from "../NumberStepper";
import { PieceCounter } from "../PieceCounter";
import { PresetGrid } from "../PresetGrid";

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
  return (
    <View className="gap-6">
      <NumberStepper
        label="Weight (g)"
        value={grams}
        onChange={setGrams}
        unit="g"
        step={1}
        min={1}
        deltas={[-25, -10, 10, 25]}
      />
      <NumberSlider
        accessibilityLabel="Weight"
        value={Number(grams)}
        onChange={(value) => setGrams(String(value))}
        ticks={[0, 100, 150, 250, 400]}
        step={5}
        unit="g"
      />
      <PresetGrid value={grams} onChange={setGrams} presets={PRESETS} unit="g" />
      <PieceCounter value={pieces} onChange={setPieces} />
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
    </View>
  );
}
