import { Text } from "react-native";

interface BarcodeCaptionProps {
  barcode?: string | null;
  /** Stands before the code. */
  label?: string;
}

/** Nothing without a code. */
export function BarcodeCaption({ barcode, label }: BarcodeCaptionProps) {
  const code = barcode?.trim();
  if (!code) return null;
  return (
    <Text numberOfLines={1} className="text-xs text-muted">
      {label ? `${label}: ${code}` : code}
    </Text>
  );
}
