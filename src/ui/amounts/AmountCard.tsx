import type { ReactNode } from "react";
import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import { localNumber } from "@/i18n/localNumber";
import { Card } from "@/ui/lists/Card";
import { fmt1, readAmount, UNKNOWN } from "@/values/numbers";
import { NumberSlider } from "./NumberSlider";
import { NumberStepper, type NumberStepperProps } from "./NumberStepper";
import { PieceCounter } from "./PieceCounter";
import { type AmountPreset, PresetGrid } from "./PresetGrid";

type StepperProps = Pick<
  NumberStepperProps,
  "label" | "value" | "onChange" | "unit" | "step" | "min" | "max" | "deltas"
>;

interface AmountChoices extends StepperProps {
  presets: readonly AmountPreset[];
  sliderTicks: readonly number[];
  sliderStep: number;
}

interface KcalAndPieces {
  /** null while it isn't known. */
  per100gKcal: number | null;
  pieceCount: number;
  onChangePieces: (pieces: number) => void;
}

type AmountCardProps = AmountChoices &
  (({ showKcalAndPieces: true } & KcalAndPieces) | { showKcalAndPieces?: false });

/**
 * Sets one amount without the keyboard:
 *
 *     <AmountCard
 *       label={t("addEntry.weightG")}
 *       value={grams}
 *       onChange={setGrams}
 *       unit="g"
 *       step={1}
 *       min={1}
 *       deltas={[-25, -10, 10, 25]}
 *       presets={[{ labelKey: "addEntry.weightPresetSmall", value: 100 }]}
 *       sliderTicks={[0, 100, 150, 250, 400]}
 *       sliderStep={5}
 *     />
 */
export function AmountCard(props: AmountCardProps) {
  const { label, value, onChange, unit, step, min, max, deltas } = props;
  return (
    <Card>
      <NumberStepper
        label={label}
        value={value}
        onChange={onChange}
        unit={unit}
        step={step}
        min={min}
        max={max}
        deltas={deltas}
      />
      <NumberSlider
        accessibilityLabel={label}
        value={readAmount(value)}
        // Its track may begin at 0 g: a portion that is saved like that can't be scaled back.
        onChange={(amount) => onChange(String(Math.max(min, amount)))}
        ticks={props.sliderTicks}
        step={props.sliderStep}
        unit={unit}
        className="mt-6"
      />
      <PresetGrid
        value={value}
        onChange={onChange}
        presets={props.presets}
        unit={unit}
        className="mt-6"
      />
      {props.showKcalAndPieces ? <KcalAndPiecesRow {...props} /> : null}
    </Card>
  );
}

function KcalAndPiecesRow({ per100gKcal, pieceCount, onChangePieces }: KcalAndPieces) {
  const { t } = useTranslation();
  return (
    <View className="mt-4 flex-row gap-2">
      <CaptionedBox caption={`${t("addEntry.kcalUnit")} / 100g`}>
        <Text className="text-[15px] leading-5 font-semibold text-foreground">
          {per100gKcal === null ? UNKNOWN : localNumber(fmt1(per100gKcal))}
        </Text>
      </CaptionedBox>
      <CaptionedBox caption={t("addEntry.pieces")}>
        <PieceCounter value={pieceCount} onChange={onChangePieces} />
      </CaptionedBox>
    </View>
  );
}

function CaptionedBox({ caption, children }: { caption: string; children: ReactNode }) {
  return (
    <View className="flex-1 items-center rounded-control border border-input-border px-2 py-3">
      <Text className="mb-2 text-center text-[11px] leading-4 text-muted">{caption}</Text>
      <View className="grow justify-center">{children}</View>
    </View>
  );
}
