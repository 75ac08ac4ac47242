import { type ReactNode, useEffect, useState } from "react";
import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { useMealTags } from "@/food/tags/useMealTags";
import { Button } from "@/ui/Button";
import { DateField } from "@/ui/forms/DateField";
import { SegmentedControl } from "@/ui/forms/SegmentedControl";
import { SwitchRow } from "@/ui/forms/SwitchRow";
import { TagChipPicker } from "@/ui/forms/TagChipPicker";
import { TextField } from "@/ui/forms/TextField";
import { Card } from "@/ui/lists/Card";
import { SectionHeader } from "@/ui/lists/SectionHeader";
import { BottomSheet } from "@/ui/overlays/BottomSheet";
import { atLocalNoon } from "@/values/dates";
import type { ListFilterConfig, ListFilterStore, ListFilters } from "./createListFilterStore";

interface ListFilterSheetProps<SortKey extends string> {
  store: ListFilterStore<SortKey>;
  hideDraftsOnly?: boolean;
  hideDuplicatesOnly?: boolean;
}

/**
 * Edits the filters of a list, which hold once they are applied. The screen of the list renders it:
 *
 *     <ListFilterSheet store={useDishFilterStore} />
 */
export function ListFilterSheet<SortKey extends string>({
  store: useStore,
  hideDraftsOnly = false,
  hideDuplicatesOnly = false,
}: ListFilterSheetProps<SortKey>) {
  const { t } = useTranslation();
  const { sheetOpen, closeSheet, apply, clear } = useStore();
  const { config } = useStore;
  const tags = useKnownTags(useStore);
  const [edited, edit] = useEditedFilters(useStore);
  const switches = [
    { key: "draftsOnly", isHidden: hideDraftsOnly },
    { key: "duplicatesOnly", isHidden: hideDuplicatesOnly },
  ] as const;
  return (
    <BottomSheet
      visible={sheetOpen}
      title={t("listFilter.title")}
      onClose={closeSheet}
      footer={<SheetButtons onClear={clear} onApply={() => apply(edited)} />}
    >
      <View className="gap-5">
        <TextField
          aria-label={t(config.searchPlaceholderKey)}
          placeholder={t(config.searchPlaceholderKey)}
          value={edited.query}
          onChangeText={(query) => edit({ query })}
          autoCapitalize="none"
          autoCorrect={false}
        />
        {config.tags && (
          <Section label={t("listFilter.tags")}>
            <TagChipPicker
              tags={tags}
              multiValue={edited.tagIds}
              onChangeMulti={(tagIds) => edit({ tagIds })}
            />
          </Section>
        )}
        {config.dates && (
          <Section label={t(config.dates.labelKey)}>
            <DateRange {...edited} onChange={edit} />
          </Section>
        )}
        {switches.map(({ key, isHidden }) => {
          const offered = !isHidden && config[key];
          return (
            offered && (
              <Card key={key} padding="none">
                <SwitchRow
                  title={t(offered.labelKey)}
                  value={edited[key]}
                  onValueChange={(isOn) => edit({ [key]: isOn })}
                />
              </Card>
            )
          );
        })}
        <Sorting config={config} {...edited} onChange={edit} />
      </View>
    </BottomSheet>
  );
}

function SheetButtons({ onClear, onApply }: { onClear: () => void; onApply: () => void }) {
  const { t } = useTranslation();
  return (
    <View className="flex-row gap-3">
      <Button
        className="flex-1"
        variant="secondary"
        label={t("listFilter.clear")}
        onPress={onClear}
      />
      <Button className="flex-[2]" label={t("listFilter.apply")} onPress={onApply} />
    </View>
  );
}

interface SortingProps<SortKey extends string>
  extends Pick<ListFilters<SortKey>, "sortKey" | "sortDir"> {
  config: ListFilterConfig<SortKey>;
  onChange: (change: Partial<ListFilters<SortKey>>) => void;
}

function Sorting<SortKey extends string>(props: SortingProps<SortKey>) {
  const { config, sortKey, sortDir, onChange } = props;
  const { t } = useTranslation();
  return (
    <Section label={t("listFilter.sort")}>
      <View className="gap-2">
        <SegmentedControl
          options={config.sortOptions}
          value={sortKey}
          onChange={(key) => onChange({ sortKey: key, sortDir: config.defaultDir(key) })}
        />
        <SegmentedControl
          options={DIRECTIONS}
          value={sortDir}
          onChange={(dir) => onChange({ sortDir: dir })}
        />
      </View>
    </Section>
  );
}

const DIRECTIONS = [
  { value: "desc", labelKey: "listFilter.dirDesc" },
  { value: "asc", labelKey: "listFilter.dirAsc" },
] as const;

/** The filters as the sheet shows them. Each opening starts with those that hold. */
function useEditedFilters<SortKey extends string>(useStore: ListFilterStore<SortKey>) {
  const { sheetOpen, filters } = useStore();
  const [edited, setEdited] = useState(filters);
  const [wasOpen, setWasOpen] = useState(sheetOpen);
  if (sheetOpen !== wasOpen) {
    setWasOpen(sheetOpen);
    if (sheetOpen) setEdited(filters);
  }
  const edit = (change: Partial<ListFilters<SortKey>>) =>
    setEdited((current) => ({ ...current, ...change }));
  return [edited, edit] as const;
}

/** The meal tags. Those that were deleted leave the filters, too, also when they are applied later. */
function useKnownTags<SortKey extends string>(useStore: ListFilterStore<SortKey>) {
  const { tags, loading, error } = useMealTags();
  const { filters, keepOnlyTags } = useStore();
  const isLoaded = !loading && !error;
  useEffect(() => {
    if (isLoaded && filters.tagIds.length > 0) keepOnlyTags(tags.map(({ id }) => id));
  }, [isLoaded, tags, filters.tagIds, keepOnlyTags]);
  return tags;
}

interface DateRangeProps {
  dateFrom: string;
  dateTo: string;
  onChange: (change: { dateFrom: string } | { dateTo: string }) => void;
}

function DateRange({ dateFrom, dateTo, onChange }: DateRangeProps) {
  const { t } = useTranslation();
  // A date takes two lines, and both fields are as high as that.
  const className = dateFrom || dateTo ? "min-h-[74px]" : "";
  return (
    <View className="flex-row gap-3">
      <View className="flex-1">
        <DateField
          className={className}
          label={t("listFilter.from")}
          placeholder={t("events.field.datePlaceholder")}
          value={dateFrom}
          maximumDate={dateTo ? atLocalNoon(dateTo) : undefined}
          onChange={(date) => onChange({ dateFrom: date })}
        />
      </View>
      <View className="flex-1">
        <DateField
          className={className}
          label={t("listFilter.to")}
          placeholder={t("events.field.datePlaceholder")}
          value={dateTo}
          minimumDate={dateFrom ? atLocalNoon(dateFrom) : undefined}
          onChange={(date) => onChange({ dateTo: date })}
        />
      </View>
    </View>
  );
}

function Section({ label, children }: { label: string; children: ReactNode }) {
  return (
    <View>
      <SectionHeader label={label} />
      {children}
    </View>
  );
}
