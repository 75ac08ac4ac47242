/*
 * Collects today's log, targets, sessions and library, asks an AI for food that fits what is left,
 * and keeps the answer in the shared store. The request itself only returns a proposal; propose
 * decides whether it still belongs to the day before storing it. What is shown is resolved from
 * the stored proposal on each render, and from there items go to the basket one by one or
 * together.
 */
import { useTranslation } from "react-i18next";
import { useAiRun } from "@/ai/providers/useAiRun";
import { useDatabase } from "@/db/live/DatabaseProvider";
import type { AiProvider } from "@/db/tables/aiProviders";
import { getDishes } from "@/db/tables/dishes";
import { listSessionsOnDate } from "@/db/tables/events";
import { getFoodLibrary } from "@/db/tables/foodLibrary";
import { getMealTags } from "@/db/tables/mealTags";
import { useSimulationBasketStore } from "@/diet/basket/useSimulationBasketStore";
import { deficitForDate } from "@/diet/cut/deficitForDate";
import { useDeficitPhases } from "@/diet/cut/useDeficitPhases";
import { useToday } from "@/diet/day/useToday";
import { useDayImpactBase } from "@/diet/targets/useDayImpactBase";
import { logFailure } from "@/platform/logFailure";
import { useAppAlert } from "@/ui/overlays/useAppAlert";
import { roundAmount } from "@/values/numbers";
import { buildCompleteDayRequest } from "./buildCompleteDayRequest";
import { dietItemBasketArgs } from "./dietItemBasketArgs";
import { generateDietProposal } from "./generateDietProposal";
import { proposalItems } from "./proposalItems";
import { type ResolvedDietItem, resolveDietItem } from "./resolveDietItem";
import { type DietProposal, useCompleteDayStore } from "./useCompleteDayStore";

/** Gets a proposal for the rest of today, and puts it into the basket. */
export function useCompleteDay() {
  const { t } = useTranslation();
  const db = useDatabase();
  const today = useToday();
  const day = useDayImpactBase(today);
  const phases = useDeficitPhases();
  const proposal = useCompleteDayStore((state) => state.proposal);
  const { run, isRunning, cancel } = useAiRun();
  const { alertMsg, showAlert, clearAlert } = useAppAlert();
  // As the day's own card counts it.
  const eatenKcal = roundAmount(day.beforeKcal);
  // A target that is met exactly counts as full. Without a target this is false, and propose
  // reports the missing target instead.
  const overTarget = day.targetKcal !== null && day.targetKcal <= eatenKcal;
  // Resolved with the maps saved in the proposal, not with the current library, so a later change
  // there doesn't alter what was proposed.
  const items = proposal?.items.map((item) => resolveDietItem(item, proposal)) ?? [];

  // Gives null when there is nothing to store. A failed read is not caught here but in propose.
  const request = async (
    hint: string,
    allowExternal: boolean,
    provider: AiProvider,
    signal: AbortSignal,
  ): Promise<DietProposal | null> => {
    const [sessions, mealTags, library, dishes] = await Promise.all([
      listSessionsOnDate(db, today),
      getMealTags(db),
      getFoodLibrary(db, "user"),
      getDishes(db),
    ]);
    const input = buildCompleteDayRequest({
      date: today,
      hint,
      allowExternal,
      targetKcal: day.targetKcal,
      plannedDeficitKcal: deficitForDate(phases, today),
      macroTargets: day.macroTargets,
      logged: { kcal: eatenKcal, ...day.beforeMacros },
      entries: day.entries,
      sessions,
      mealTags,
      library,
      dishes,
    });
    const result = await generateDietProposal(provider, input, signal, t);
    // Only an error is reported; any other status that isn't "ok" ends without a message.
    if (result.status === "error") showAlert(result.message);
    if (result.status !== "ok") return null;
    return {
      items: proposalItems(result.response, today),
      foods: new Map(library.map((food) => [food.id, food])),
      dishes: new Map(dishes.map((dish) => [dish.id, dish])),
      tagIds: new Set(mealTags.map(({ id }) => id)),
    };
  };

  const propose = async (hint: string, allowExternal: boolean, provider: AiProvider) => {
    if (overTarget) return;
    // To an AI a day that could not be read would look like one on which nothing was eaten.
    if (day.error) return showAlert(t("completeToday.errorGeneric"));
    if (day.targetKcal === null) return showAlert(t("completeToday.errorNoTarget"));

    // Noted before the wait, to be compared with the store's value afterwards.
    const { signature } = useCompleteDayStore.getState();
    try {
      const next = await run((signal) => request(hint, allowExternal, provider, signal));
      // The store is read again because the date or the entries may have changed during the wait.
      const { date, signature: signatureNow, setProposal } = useCompleteDayStore.getState();
      // A null date means that the store hasn't been told the day yet, which is no sign of a
      // change. After midnight the store's date differs from the today of this call, and the
      // answer is dropped.
      const isForThisDay = (date === null || date === today) && signatureNow === signature;
      if (next && isForThisDay) setProposal(next);
    } catch (error) {
      logFailure("Proposing food")(error);
      showAlert(t("completeToday.errorGeneric"));
    }
  };

  const addToBasket = (item: ResolvedDietItem) =>
    useSimulationBasketStore.getState().add(db, dietItemBasketArgs(item));

  return {
    propose,
    isPending: isRunning,
    cancel,
    alertMsg,
    clearAlert,
    /** Also true for an answer without any food. */
    hasResult: proposal !== null,
    items,
    addToBasket,
    /** One after another: those before a failure stay in the basket. */
    addAll: async () => {
      for (const item of items) await addToBasket(item);
    },
    /** Nothing is left to eat. */
    overTarget,
    dayLoading: day.loading,
  };
}
