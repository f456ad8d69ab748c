import type { FilterData } from '@/core/navigation/routeTypes';

/** What the user has chosen on a chart screen. The counters make a choice load again even if it changes nothing. */
export type Selection = {
  filter: FilterData;
  /** Undefined means the first user group. */
  groupId?: number;
  /** The group that was chosen when the filter last changed; 0 if there never was one. */
  earlierGroupId: number;
  filterChanges: number;
  groupTaps: number;
  /** The value of `filterChanges` when the user groups were last requested. */
  groupsRequestedAt: number;
};

export const openingSelection = (filter: FilterData): Selection => ({
  filter,
  earlierGroupId: 0,
  filterChanges: 0,
  groupTaps: 0,
  groupsRequestedAt: 0,
});

/** Reloading the user groups also returns to the first of them. */
export function withFilter(
  selection: Selection,
  filter: FilterData,
  reloadsGroups: boolean,
  earlierGroupId = selection.earlierGroupId,
): Selection {
  const filterChanges = selection.filterChanges + 1;
  const groups = reloadsGroups && { groupId: undefined, groupsRequestedAt: filterChanges };
  return { ...selection, filter, earlierGroupId, filterChanges, ...groups };
}

export const withGroup = (selection: Selection, groupId: number): Selection => ({
  ...selection,
  groupId,
  groupTaps: selection.groupTaps + 1,
});

/** The user group whose chart to request. Without groups there is none, until a later filter requests the earlier one. */
export function chartGroupOf(selection: Selection, groups: readonly { row_id: number }[]) {
  const isFilteredSince = selection.filterChanges > selection.groupsRequestedAt;
  return selection.groupId ?? groups[0]?.row_id ?? (isFilteredSince ? selection.earlierGroupId : undefined);
}
