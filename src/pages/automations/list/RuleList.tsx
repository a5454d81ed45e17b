/*
 * Sorts the rules into sections by group label, narrows them by the search and hands each section
 * to a RuleGroup. Which groups are closed and which colours show comes from two hooks; the search
 * text lives here. On each render the open or found cards of all sections form one list, of which
 * useDrawnCount allows a first part, and each group then draws its share of that part. Cards that
 * don't match are mostly hidden rather than removed.
 */
import { memo, useEffect, useMemo, useState } from 'react';
import { SearchInput } from '@/core/kit/controls/SearchInput';
import { EmptyState } from '@/core/kit/EmptyState';
import { useDrawnCount } from '@/core/kit/useDrawnCount';
import type { AutomationRule } from '@/core/model/automations/automations';
import { groupLabel } from '@/core/model/automations/rule';
import { ruleSentence, stripIsolates } from '@/core/model/automations/ruleTexts';
import type { NameOf } from '@/core/model/automations/steps/words';
import { translate } from '@/core/model/text/translate';
import type { GroupColors } from '../groups';
import { nameInText } from '../ruleList';
import type { RuleActions } from './RuleCard';
import { RuleGroup } from './RuleGroup';
import './RuleList.css';
import { useCollapsedGroups } from './useCollapsedGroups';
import { useGroupColors } from './useGroupColors';

/**
 * The callbacks of RuleActions pass through to the cards untouched. As the component is wrapped in
 * memo, a prop with a new identity renders the whole list again.
 */
interface RuleListProps extends RuleActions {
  /**
   * A rule is shown only if its group label is among the groups below.
   */
  rules: readonly AutomationRule[];
  /** The names of all groups, in their order. */
  groups: readonly string[];
  colors: GroupColors;
  nameOf: NameOf;
  /** Begins a new rule in a group. */
  onAdd: (group: string) => void;
  selectedId: string | undefined;
  testingId: string | undefined;
}

/** The rules in their groups. */
export const RuleList = memo(function RuleList({
  rules,
  groups,
  colors: storedColors,
  nameOf,
  selectedId,
  testingId,
  ...actions
}: RuleListProps) {
  const [search, setSearch] = useState('');
  const [collapsed, collapse] = useCollapsedGroups();
  const [colors, pickColor] = useGroupColors(storedColors);

  // The rule in the editor is to be found in the list afterwards.
  const selected = rules.find(({ id }) => id === selectedId);
  // The label of the selected rule's group while that group is closed, otherwise undefined.
  // Closing the group of the selected rule sets it again, so the effect reopens that group.
  const hidden = selected && collapsed.has(groupLabel(selected)) ? groupLabel(selected) : undefined;
  useEffect(() => {
    if (hidden !== undefined) collapse(hidden, false);
  }, [hidden, collapse]);

  // Spaces alone don't count as a search. Lower case matches what searchText returns.
  const query = search.trim().toLowerCase();
  const isSearching = query !== '';
  /** What is searched of each rule; most of the time nobody does. */
  const texts = useMemo(
    () => new Map(isSearching ? rules.map(rule => [rule, searchText(rule, nameOf)]) : []),
    [rules, nameOf, isSearching],
  );
  // The texts are keyed by rule object, so this works only for objects from the current rules
  // array.
  const isFound = (rule: AutomationRule) => !isSearching || texts.get(rule)?.includes(query) === true;
  const sections = groups.map(name => {
    const ofGroup = rules.filter(rule => groupLabel(rule) === name);
    const isOpen = !collapsed.has(name);
    // During a search a closed group opens too, but mounts just its matches. A group without a
    // match, even an empty one, is hidden.
    return {
      name,
      rules: ofGroup,
      // What isn't found is only hidden: hundreds of cards would be made anew once the search is cleared.
      cards: isOpen ? ofGroup : isSearching ? ofGroup.filter(isFound) : [],
      open: isOpen || isSearching,
      hidden: isSearching && !ofGroup.some(isFound),
    };
  });
  const cards = sections.flatMap(section => section.cards);
  // Matches come first so that the limit on drawn cards can't cut them off: if 40 of 300 are
  // drawn, a match at place 250 would be missing without the sort. toSorted is stable and leaves
  // cards as it was.
  const foundFirst = isSearching ? cards.toSorted((a, b) => Number(isFound(b)) - Number(isFound(a))) : cards;
  // A set of rule objects. Each group filters its own cards by it and so keeps their original
  // order.
  const drawn = new Set(foundFirst.slice(0, useDrawnCount(cards.length)));

  return (
    <>
      <SearchInput
        value={search}
        onChange={setSearch}
        placeholder={translate('חיפוש לפי שם, מתנה, פקודה או צופה')}
        label={translate('חיפוש אקשנים')}
      />
      {sections.map(({ name, rules, cards, open, hidden }) => (
        <RuleGroup
          key={name}
          name={name}
          rules={rules}
          cards={cards.filter(rule => drawn.has(rule))}
          isFound={isFound}
          open={open}
          hidden={hidden}
          onToggle={() => collapse(name, !collapsed.has(name))}
          color={colors[name]}
          onColor={pickColor}
          groups={groups}
          selectedId={selectedId}
          testingId={testingId}
          {...actions}
        />
      ))}
      {isSearching && sections.every(({ hidden }) => hidden) && (
        <EmptyState icon="search" title={translate('לא נמצאו אקשנים')}>
          {translate('אין אקשן שמתאים ל"{0}".', nameInText(search.trim()))}
        </EmptyState>
      )}
    </>
  );
});

/**
 * The fields form one text, so a query may span two of them: name "Hi" and value "Rose" give "hi
 * rose".
 */
const searchText = (rule: AutomationRule, nameOf: NameOf): string =>
  [rule.name, rule.value, groupLabel(rule), rule.users, stripIsolates(ruleSentence(rule, nameOf))]
    .join(' ')
    .toLowerCase();
