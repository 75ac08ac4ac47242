import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { NOTIFICATION_TOPICS } from "@/cloud/account/notificationTopics";
import {
  type NotificationTopics,
  useNotificationTopics,
} from "@/cloud/account/useNotificationTopics";
import { usePushTargetStore } from "@/cloud/account/usePushTargetStore";
import {
  SYSTEM_NOTICE_KINDS,
  useSystemNoticeStore,
} from "@/notifications/center/useSystemNoticeStore";
import { useAccountId } from "@/platform/accountId";
import { ErrorText } from "@/ui/ErrorText";
import { SwitchRow } from "@/ui/forms/SwitchRow";
import { RowGroup } from "@/ui/lists/RowGroup";
import { SectionHeader } from "@/ui/lists/SectionHeader";
import { MutedText } from "@/ui/MutedText";
import { AppAlert } from "@/ui/overlays/AppAlert";
import { ScreenBody } from "@/ui/screen/ScreenBody";
import { ScreenLoading } from "@/ui/screen/ScreenLoading";
import { TextLink } from "@/ui/TextLink";

const SYSTEM_NOTICE_LABELS = { backup: "notifications.systemNoticeBackup" } as const;

/** What the account sends to the phone, and what the app itself tells. */
export function NotificationSettingsScreen() {
  const { t } = useTranslation();
  const topics = useNotificationTopics();
  return (
    <ScreenBody contentClassName="grow gap-6 p-5 pb-10">
      {topics.isLoading ? (
        <ScreenLoading />
      ) : (
        <>
          <View>
            <SectionHeader uppercase label={t("notifications.pushTopics")} />
            <PushTopics {...topics} />
          </View>
          <View>
            <SectionHeader uppercase label={t("notifications.systemNotices")} />
            <SystemNotices />
          </View>
        </>
      )}
      <AppAlert
        visible={topics.toggleErrorTopic !== null}
        message={t("notifications.topicToggleError")}
        onClose={topics.dismissToggleError}
      />
    </ScreenBody>
  );
}

function PushTopics({
  subscriptions,
  isError,
  refetch,
  toggle,
  pendingTopics,
}: NotificationTopics) {
  const { t } = useTranslation();
  const isSignedIn = useAccountId() !== null;
  const isRegistered = usePushTargetStore(({ targetId }) => targetId !== null);
  if (!isSignedIn) return <MutedText>{t("notifications.pushTopicsRequiresAccount")}</MutedText>;
  if (!isRegistered) return <MutedText>{t("notifications.pushTopicsNudge")}</MutedText>;
  if (isError) {
    return (
      <View className="items-start">
        <ErrorText>{t("notifications.topicsLoadError")}</ErrorText>
        <TextLink tone="tint" onPress={refetch}>
          {t("notifications.retry")}
        </TextLink>
      </View>
    );
  }
  return (
    <RowGroup>
      {NOTIFICATION_TOPICS.map(({ id, labelKey }) => (
        <SwitchRow
          key={id}
          title={t(labelKey)}
          value={subscriptions[id] === true}
          onValueChange={(isOn) => toggle(id, isOn)}
          loading={id in pendingTopics}
        />
      ))}
    </RowGroup>
  );
}

function SystemNotices() {
  const { t } = useTranslation();
  const { disabled, setEnabled } = useSystemNoticeStore();
  return (
    <RowGroup>
      {SYSTEM_NOTICE_KINDS.map((kind) => (
        <SwitchRow
          key={kind}
          title={t(SYSTEM_NOTICE_LABELS[kind])}
          value={!disabled.includes(kind)}
          onValueChange={(isOn) => setEnabled(kind, isOn)}
        />
      ))}
    </RowGroup>
  );
}
