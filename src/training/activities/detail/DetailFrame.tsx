import type { ReactNode } from "react";
import { View } from "react-native";
import { Card } from "@/ui/lists/Card";

interface DetailFrameProps {
  children: ReactNode;
  /** Inside of something that has its own space at the sides, such as a sheet. */
  flush: boolean;
}

/** Holds what belongs together in the details of an activity. */
export function DetailFrame({ children, flush }: DetailFrameProps) {
  if (flush) return <View className="gap-6 py-4">{children}</View>;
  return <Card className="gap-6">{children}</Card>;
}
