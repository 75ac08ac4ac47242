import { Text } from "react-native";

interface DiffRowProps {
  text: string;
  /** For what changed within an ingredient. */
  small?: boolean;
  /** Stands before the text. */
  marker?: { sign: string; color: string };
}

/** One line of a list of differences. */
export function DiffRow({ text, small = false, marker }: DiffRowProps) {
  return (
    <Text className={`text-foreground ${small ? "pl-5 text-[13px]" : "text-[15px]"}`}>
      {marker && (
        <Text className="font-bold" style={{ color: marker.color }}>
          {marker.sign}{" "}
        </Text>
      )}
      {text}
    </Text>
  );
}
