import type { ReactNode } from "react";
import { View } from "react-native";
import { Divider } from "@/ui/lists/Divider";

interface StatRowProps {
  /** `StatItem`s, which share the width. */
  children: ReactNode;
  topDivider?: boolean;
  className?: string;
}

/**
 *     <StatRow topDivider>
 *       <StatItem value="12/22" label={t("stats.breakdownLogged")} />
 *       <StatItem value="9" label={t("stats.breakdownOnTarget")} color={tabTint} />
 *     </StatRow>
 */
export function StatRow({ children, topDivider = false, className = "" }: StatRowProps) {
  return (
    <>
      {topDivider && <Divider />}
      <View className={`flex-row justify-evenly gap-2 ${className}`}>{children}</View>
    </>
  );
}
