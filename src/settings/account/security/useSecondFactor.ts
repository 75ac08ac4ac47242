import { useQuery } from "@tanstack/react-query";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import {
  completeMfaChallenge,
  disableSecondFactor,
  enableSecondFactor,
  enrollTotp,
  getSecondFactor,
} from "@/cloud/account/secondFactor";
import { useAccountId } from "@/platform/accountId";
import { queryClient } from "@/platform/network/queryClient";
import { useRunGuard } from "@/ui/forms/useRunGuard";
import { confirm } from "@/ui/overlays/confirm";
import type { ShowAlert } from "@/ui/overlays/useAppAlert";
import { useMfaChallenge } from "./useMfaChallenge";

type Enrolment =
  | { stage: "idle" }
  | { stage: "scan"; secret: string; uri: string }
  /** The codes are shown this once, and kept nowhere. */
  | { stage: "recovery"; codes: string[] };

/** Switches the authenticator app's codes on and off. */
export function useSecondFactor(showAlert: ShowAlert) {
  const { t } = useTranslation();
  const { run, isSaving: isRunning } = useRunGuard();
  const [enrolment, setEnrolment] = useState<Enrolment>({ stage: "idle" });
  const [code, setCode] = useState("");
  const tellSetUpFailure = () =>
    showAlert(t("account.mfaEnableErrorMessage"), t("account.mfaEnableErrorTitle"));
  const tellDisableFailure = () =>
    showAlert(t("account.mfaDisableErrorMessage"), t("account.mfaDisableErrorTitle"));

  const {
    data: factor = "off",
    isFetching,
    refetch,
  } = useQuery(
    { queryKey: ["auth", "mfaFactors", useAccountId()], queryFn: getSecondFactor },
    queryClient,
  );
  const mfa = useMfaChallenge(factor === "on" ? tellDisableFailure : tellSetUpFailure);

  async function setUp() {
    // Without a network it wasn't known when the screen opened, and another phone may have changed it.
    const { data: current } = await refetch();
    if (current === "on") return;
    // The app has its authenticator already: its code is all that is missing.
    if (current === "unfinished") return mfa.ask();
    try {
      const { secret, uri } = await enrollTotp();
      setCode("");
      setEnrolment({ stage: "scan", secret, uri });
    } catch {
      tellSetUpFailure();
    }
  }

  async function enable(otp: string) {
    if (!otp) return;
    try {
      setEnrolment({ stage: "recovery", codes: await enableSecondFactor(otp) });
    } catch {
      showAlert(t("account.mfaVerifyErrorMessage"), t("account.mfaVerifyErrorTitle"));
    }
    await refetch();
  }

  async function disable() {
    try {
      const isDone = await disableSecondFactor();
      await refetch();
      if (!isDone) await mfa.ask();
    } catch {
      tellDisableFailure();
      await refetch();
    }
  }

  async function answerChallenge() {
    const otp = mfa.code.trim();
    if (!otp || !mfa.challengeId) return;
    try {
      await completeMfaChallenge(mfa.challengeId, otp);
    } catch {
      showAlert(t("auth.mfaInvalidCodeMessage"), t("auth.mfaInvalidCodeTitle"));
      return;
    }
    mfa.end();
    await (factor === "on" ? disable() : enable(otp));
  }

  const start = (action: () => Promise<void>) => () => run(() => action().then(() => false));
  return {
    isOn: factor === "on",
    isLoading: isFetching,
    isRunning,
    enrolment,
    code,
    setCode,
    mfa,
    setUp: start(setUp),
    verify: start(() => enable(code.trim())),
    endEnrolment: () => setEnrolment({ stage: "idle" }),
    disable: async () => {
      const isConfirmed = await confirm({
        title: t("account.mfaDisableConfirmTitle"),
        message: t("account.mfaDisableConfirmMessage"),
        confirmLabel: t("account.mfaDisableConfirmButton"),
      });
      if (isConfirmed) await start(disable)();
    },
    answerChallenge: start(answerChallenge),
    switchFactor: start(mfa.askForOtherCode),
  };
}
