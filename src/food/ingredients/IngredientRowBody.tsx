import Barcode from "lucide-react-native/icons/barcode";
import { useRef } from "react";
import { useTranslation } from "react-i18next";
import { Pressable, Text, type TextInput, View } from "react-native";
import { localNumber } from "@/i18n/localNumber";
import { pieceCountOf } from "@/records/ingredientRows";
import { TextField } from "@/ui/forms/TextField";
import { RowCard } from "@/ui/lists/RowCard";
import { useColors } from "@/ui/theme/theme";
import { fmt1, readAmount, roundTo, roundWhole } from "@/values/numbers";

export interface IngredientRowBodyProps {
  name: string;
  kcalPer100: number;
  /** Grams of one piece, as typed. */
  weight: string;
  /** As typed. */
  pieces?: string;
  kcalUnit: string;
  hasBarcode?: boolean;
  /** What a press does. */
  hint: string;
  onPress: () => void;
  /** Shows the ingredient as left out. */
  muted?: boolean;
  /** Lets the weight be typed in the row. */
  weightInput?: WeightInput;
}

interface WeightInput {
  onChangeText: (text: string) => void;
  editable?: boolean;
}

const SEPARATOR = "  ·  ";

export function IngredientRowBody(props: IngredientRowBodyProps) {
  const { name, weight, onPress, muted = false, weightInput } = props;
  const { kcalPer100, kcalUnit } = props;
  if (!weightInput) {
    return (
      <RowCard onPress={onPress}>
        <View className="flex-row items-center gap-2">
          <Name {...props} />
          <Text className="text-xs leading-4 text-muted">
            {localNumber(`${fmt1(kcalPer100)} ${kcalUnit} /100g`)}
          </Text>
        </View>
        <Amounts {...props} />
      </RowCard>
    );
  }
  const kcal = weight !== "" && `${rowKcal(props)} ${kcalUnit}`;
  return (
    // What a press does is said last, though it stands higher.
    <RowCard
      onPress={onPress}
      accessibilityLabel={[name, kcal, props.hint].filter(Boolean).join(", ")}
    >
      <View className="flex-row items-center gap-3">
        <View className="flex-1 gap-0.5">
          <Name {...props} />
          <Text className="text-xs leading-4 text-muted opacity-75">{props.hint}</Text>
          <Text className="text-xs leading-4 text-muted">
            {/* The line stays while one types a new weight. */}
            {kcal || " "}
          </Text>
        </View>
        <WeightField name={name} weight={weight} muted={muted} {...weightInput} />
      </View>
    </RowCard>
  );
}

function Name({ name, hasBarcode = false, muted = false }: IngredientRowBodyProps) {
  const { sub } = useColors();
  return (
    <View className="min-w-0 flex-1 flex-row items-center gap-1.5">
      {hasBarcode && <Barcode size={14} color={sub} />}
      <Text
        numberOfLines={1}
        className={`shrink text-[15px] font-semibold leading-5 ${muted ? "text-muted line-through" : "text-foreground"}`}
      >
        {name}
      </Text>
    </View>
  );
}

function Amounts(props: IngredientRowBodyProps) {
  const { weight, kcalUnit, hint } = props;
  const pieces = pieceCount(props);
  return (
    <Text numberOfLines={1} className="text-xs leading-4 text-muted">
      {pieces > 1 && <Text className="font-bold">{`×${pieces}${SEPARATOR}`}</Text>}
      {weight !== "" && localNumber(`${roundTo(readAmount(weight), 2)} g${SEPARATOR}`)}
      {weight !== "" && (
        <Text className="font-bold">{`${rowKcal(props)} ${kcalUnit}${SEPARATOR}`}</Text>
      )}
      <Text className="opacity-75">{hint}</Text>
    </Text>
  );
}

function WeightField({
  name,
  weight,
  muted,
  onChangeText,
  editable = true,
}: WeightInput & Pick<IngredientRowBodyProps, "name" | "weight" | "muted">) {
  const { t } = useTranslation();
  const input = useRef<TextInput>(null);
  return (
    // A press that just misses the field is meant for it, not for the row.
    <Pressable
      accessible={false}
      tabIndex={-1}
      onPress={() => input.current?.focus()}
      className={`flex-row items-center gap-1.5 ${muted ? "opacity-50" : ""}`}
    >
      <TextField
        ref={input}
        accessibilityLabel={`${name}, ${t("addEntry.weightG")}`}
        value={weight}
        onChangeText={onChangeText}
        // In a browser a blank presses the button around the field: it would leave the row out.
        onKeyPress={(event) => {
          if (event.nativeEvent.key === " ") event.preventDefault();
        }}
        editable={editable}
        placeholder="0"
        keyboardType="decimal-pad"
        selectTextOnFocus
        className="w-20 text-center"
      />
      {/* The field says it, too. */}
      <Text aria-hidden className="text-[13px] text-muted">
        g
      </Text>
    </Pressable>
  );
}

function rowKcal(props: IngredientRowBodyProps): number {
  return roundWhole((props.kcalPer100 / 100) * readAmount(props.weight) * pieceCount(props));
}

function pieceCount({ pieces = "1" }: IngredientRowBodyProps): number {
  return pieceCountOf({ pieces });
}
