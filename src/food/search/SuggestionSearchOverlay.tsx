import { type ReactNode, useEffect, useRef, useState, useTransition } from "react";
import { useTranslation } from "react-i18next";
import { type TextInput, View } from "react-native";
import { useReanimatedKeyboardAnimation } from "react-native-keyboard-controller";
import { useAnimatedStyle } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import type { FoodSuggestion } from "@/db/tables/foodSuggestions";
import { ManualBarcodeCard } from "@/food/scanner/ManualBarcodeCard";
import type { FoodLibraryRow } from "@/records/rows.types";
import { TextField } from "@/ui/forms/TextField";
import { HeaderBackButton } from "@/ui/header/HeaderBackButton";
import { dismissKeyboard } from "@/ui/overlays/dismissKeyboard";
import { FadingOverlay } from "@/ui/overlays/FadingOverlay";
import { useDoubleTaps } from "@/ui/overlays/useDoubleTaps";
import { useIsInFront } from "@/ui/overlays/useIsInFront";
import { AnimatedView } from "@/ui/theme/animated";
import { ClearButton } from "./ClearButton";
import { LibraryAddHint } from "./LibraryAddHint";
import { LibraryPickList } from "./LibraryPickList";
import { RecentFoodsSection, type UseCustomFood } from "./RecentFoodsSection";

interface SuggestionSearchOverlayProps {
  visible: boolean;
  /** What is searched for: the name of the food in the form. */
  value: string;
  onChangeText: (text: string) => void;
  onClose: () => void;
  onSelect?: (food: FoodSuggestion) => void;
  /** Lets the user pick a food of the library instead; the caller then closes the search. */
  onPickLibrary?: (food: FoodLibraryRow) => void;
  onUseCustom?: UseCustomFood;
  /** For a new food of the library: known ones are not offered. */
  customOnly?: boolean;
  /** Stays open for the next food. */
  keepOpenOnSelect?: boolean;
  label?: string;
  /** A scanned code without a product, which the food is to get. */
  pendingBarcode?: string | null;
  onCreateBarcode?: (name: string) => void;
}

/** Finds a food by its name, over the whole screen. Away while a link has brought another one to the front. */
export function SuggestionSearchOverlay(props: SuggestionSearchOverlayProps) {
  const { visible, onClose, label } = props;
  const { t } = useTranslation();
  const { text, changeText, passOn } = useTypedText(props);
  const { input, focusSoon, stopFocusing } = useFocusSoon();
  const isInFront = useIsInFront();
  const close = () => {
    stopFocusing();
    dismissKeyboard();
    passOn();
    onClose();
  };
  const clear = () => {
    changeText("");
    // A browser moves the focus to the button, which is gone now.
    input.current?.focus();
  };
  return (
    <FadingOverlay visible={visible && isInFront} onRequestClose={close} onShow={focusSoon}>
      <SearchFrame>
        <View className="flex-row items-center gap-3">
          <HeaderBackButton onPress={close} />
          <TextField
            ref={input}
            aria-label={label ?? t("addEntry.foodName")}
            placeholder={t("addEntry.foodNamePlaceholder")}
            value={text}
            onChangeText={changeText}
            className="min-w-0 flex-1"
          />
          {text !== "" && <ClearButton onPress={clear} />}
        </View>
        <SearchBody {...props} value={text} close={close} />
      </SearchFrame>
    </FadingOverlay>
  );
}

/** Letters show at once. The form behind, which takes longer to draw, follows when there is time. */
function useTypedText({
  value,
  onChangeText,
}: Pick<SuggestionSearchOverlayProps, "value" | "onChangeText">) {
  const [typed, setTyped] = useState(value);
  const [isFormBehind, startTransition] = useTransition();
  const changeText = (text: string) => {
    setTyped(text);
    startTransition(() => onChangeText(text));
  };
  /** For the end of the search, when the next press may already need the text. */
  const passOn = () => {
    if (isFormBehind) onChangeText(typed);
  };
  return { text: isFormBehind ? typed : value, changeText, passOn };
}

function SearchBody({
  value,
  close,
  onSelect,
  onPickLibrary,
  onUseCustom,
  customOnly = false,
  keepOpenOnSelect = false,
  pendingBarcode,
  onCreateBarcode,
}: SuggestionSearchOverlayProps & { close: () => void }) {
  const isDoubleTap = useDoubleTaps();
  const choose = (tell: () => void) => {
    if (isDoubleTap()) return;
    if (!keepOpenOnSelect) close();
    tell();
  };
  return (
    <>
      {pendingBarcode ? (
        <ManualBarcodeCard
          barcode={pendingBarcode}
          name={value}
          buttonSize="md"
          onCreate={onCreateBarcode && ((name) => choose(() => onCreateBarcode(name)))}
        />
      ) : null}
      {onPickLibrary ? (
        <LibraryPickList
          query={value}
          onPick={(food) => {
            dismissKeyboard();
            if (!isDoubleTap()) onPickLibrary(food);
          }}
        />
      ) : customOnly && value.trim() === "" && !pendingBarcode ? (
        <LibraryAddHint />
      ) : (
        <RecentFoodsSection
          query={value}
          customOnly={customOnly}
          onSelect={(food) => choose(() => onSelect?.(food))}
          onUseCustom={
            onUseCustom && ((name, overwriteId) => choose(() => onUseCustom(name, overwriteId)))
          }
        />
      )}
    </>
  );
}

/** Between the status bar and the keyboard, over the screen that hardly shows through. */
function SearchFrame({ children }: { children: ReactNode }) {
  const { top, bottom } = useSafeAreaInsets();
  const { height } = useReanimatedKeyboardAnimation();
  const restingPadding = Math.max(bottom, BOTTOM_GAP);
  const style = useAnimatedStyle(() => ({
    paddingBottom: Math.max(restingPadding, Math.abs(height.value)),
  }));
  return (
    <AnimatedView className="flex-1 gap-4 px-5" style={[{ paddingTop: top + TOP_GAP }, style]}>
      <View pointerEvents="none" className="absolute inset-0 bg-background/[0.92]" />
      {children}
    </AnimatedView>
  );
}

const TOP_GAP = 12;
const BOTTOM_GAP = 12;

const FOCUS_DELAY_MS = 150;

/** A field that gets the focus a moment after it has appeared, when the keyboard can come. */
function useFocusSoon() {
  const input = useRef<TextInput>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const stopFocusing = () => clearTimeout(timer.current);
  const focusSoon = () => {
    stopFocusing();
    timer.current = setTimeout(() => input.current?.focus(), FOCUS_DELAY_MS);
  };
  useEffect(() => () => clearTimeout(timer.current), []);
  return { input, focusSoon, stopFocusing };
}
