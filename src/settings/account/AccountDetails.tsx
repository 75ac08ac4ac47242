import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import type { AccountUser } from "@/cloud/account/accountCalls";
import { useAuth } from "@/cloud/account/useAuth";
import { useCommunityOptIn } from "@/cloud/account/useCommunityOptIn";
import { useAutoSyncStore } from "@/cloud/sync/useAutoSyncStore";
import { SwitchRow } from "@/ui/forms/SwitchRow";
import { RowGroup } from "@/ui/lists/RowGroup";
import type { ShowAlert } from "@/ui/overlays/useAppAlert";
import { fmtFullDateInSentence, localDateOf, toLocale } from "@/values/dates";
import { FullSync } from "./FullSync";

interface AccountDetailsProps {
  user: AccountUser;
  showAlert: ShowAlert;
}

export function AccountDetails({ user, showAlert }: AccountDetailsProps) {
  const { t } = useTranslation();
  const autoSync = useAutoSyncStore();
  return (
    <RowGroup>
      <Facts user={user} />
      <SwitchRow
        title={t("account.autoSyncLabel")}
        subtitle={t("account.autoSyncSubtitle")}
        value={autoSync.enabled}
        onValueChange={autoSync.setEnabled}
      />
      <CommunitySwitch user={user} showAlert={showAlert} />
      <FullSync showAlert={showAlert} />
    </RowGroup>
  );
}

function Facts({ user }: { user: AccountUser }) {
  const { t, i18n } = useTranslation();
  const since = fmtFullDateInSentence(localDateOf(user.$createdAt) ?? "", toLocale(i18n.language));
  return (
    <View className="gap-3 p-4">
      <Fact label={t("account.email")} value={user.email} />
      {user.name !== "" && <Fact label={t("account.name")} value={user.name} />}
      <View className="flex-row flex-wrap items-center justify-between gap-x-3">
        <Text className="text-[13px] text-muted">{t("account.memberSince", { date: since })}</Text>
        {user.emailVerification ? (
          <Text className="text-[13px] text-success">{t("account.verified")}</Text>
        ) : (
          <Text className="text-[13px] text-warning">{t("account.unverified")}</Text>
        )}
      </View>
    </View>
  );
}

function Fact({ label, value }: { label: string; value: string }) {
  return (
    <View accessible>
      <Text className="text-xs text-muted">{label}</Text>
      <Text className="text-[15px] leading-5 text-foreground">{value}</Text>
    </View>
  );
}

function CommunitySwitch({ user, showAlert }: AccountDetailsProps) {
  const { t } = useTranslation();
  const { refetchSession } = useAuth();
  const optIn = useCommunityOptIn(() =>
    showAlert(t("account.communityError"), t("account.communityErrorTitle")),
  );
  const change = async (value: boolean) => {
    const mayChange =
      !value || user.emailVerification || (await refetchSession())?.emailVerification;
    if (mayChange) await optIn.set(value);
    else showAlert(t("account.communityNeedsVerification"));
  };
  return (
    <SwitchRow
      title={t("account.communityLabel")}
      subtitle={t("account.communitySubtitle")}
      value={optIn.value}
      onValueChange={change}
      loading={optIn.isPending}
    />
  );
}
