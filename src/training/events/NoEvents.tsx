import { router } from "expo-router";
import type { ReactNode } from "react";
import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import { TabScreenBody } from "@/shell/tabs/TabScreenBody";
import { Button } from "@/ui/Button";
import { MutedText } from "@/ui/MutedText";
import { useColors } from "@/ui/theme/theme";
import { useTrainingPlanLink } from "./useTrainingPlanLink";

/** What the empty lists need of `useIntervalsSyncAll`. */
interface Platform {
  configured: boolean;
  syncing: boolean;
  sync: () => void;
}

interface EmptyListProps {
  onAdd: () => void;
  platform: Platform;
}

export function NoEvents({ onAdd, platform }: EmptyListProps) {
  const { t } = useTranslation();
  return (
    <EmptyList title={t("events.empty.noEvents")} hint={t("events.empty.hint")}>
      <Button label={t("events.addEvent")} onPress={onAdd} />
      {platform.configured ? <SyncButton {...platform} /> : <ConnectButton />}
    </EmptyList>
  );
}

export function NoSessions({ onAdd, platform }: EmptyListProps) {
  const { t } = useTranslation();
  const colors = useColors();
  const plan = useTrainingPlanLink();
  const hint = t(plan.isActive ? "events.sessions.empty.hintPlan" : "events.sessions.empty.hint");
  return (
    <EmptyList title={t("events.sessions.empty.title")} hint={hint}>
      <Button label={t("events.addSession")} onPress={onAdd} />
      <Button label={t(plan.labelKey)} color={colors.plan} onPress={plan.open} />
      {platform.configured && <SyncButton {...platform} />}
    </EmptyList>
  );
}

interface EmptyListFrameProps {
  title: string;
  hint: string;
  children: ReactNode;
}

function EmptyList({ title, hint, children }: EmptyListFrameProps) {
  return (
    <TabScreenBody fill>
      <View className="grow justify-center gap-3 px-3">
        <Text className="text-center text-[17px] font-semibold leading-6 text-foreground">
          {title}
        </Text>
        <MutedText className="mb-2 text-center">{hint}</MutedText>
        {children}
      </View>
    </TabScreenBody>
  );
}

function SyncButton({ syncing, sync }: Platform) {
  const { t } = useTranslation();
  return (
    <Button
      variant="secondary"
      label={t("events.syncFromIntervals")}
      loading={syncing}
      onPress={() => sync()}
    />
  );
}

function ConnectButton() {
  const { t } = useTranslation();
  return (
    <>
      <MutedText className="mt-4 text-center">{t("events.empty.connectHint")}</MutedText>
      <Button
        variant="secondary"
        label={t("events.empty.connectCta")}
        onPress={() => router.push("/settings?tab=integrations")}
      />
    </>
  );
}
