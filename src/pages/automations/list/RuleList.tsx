import { memo, useDeferredValue, useEffect, useMemo, useState } from 'react';
import { EmptyState } from '@/core/kit/EmptyState';
import { SearchInput } from '@/core/kit/SearchInput';
import type { AutomationRule } from '@/core/model/automations/automations';
import { groupLabel } from '@/core/model/automations/rule';
import { type NameOf, ruleSentence, stripIsolates } from '@/core/model/automations/ruleTexts';
import { translate } from '@/core/translator';
import type { GroupColors } from '../groups';
import { nameInText } from '../ruleList';
import type { RuleActions } from './RuleCard';
import { RuleGroup } from './RuleGroup';
import './RuleList.css';
import { useCollapsedGroups } from './useCollapsedGroups';
import { useGroupColors } from './useGroupColors';

interface RuleListProps extends RuleActions {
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
  const hidden = selected && collapsed.has(groupLabel(selected)) ? groupLabel(selected) : undefined;
  useEffect(() => {
    if (hidden !== undefined) collapse(hidden, false);
  }, [hidden, collapse]);

  // Hundreds of cards come back when the search is cleared: typing doesn't wait for them.
  const query = useDeferredValue(search).trim().toLowerCase();
  const matches = useMemo(() => {
    if (!query) return rules;
    return rules.filter(rule => {
      const { name, value, group, users } = rule;
      const text = [name, value, group, users, stripIsolates(ruleSentence(rule, nameOf))].join(' ');
      return text.toLowerCase().includes(query);
    });
  }, [rules, nameOf, query]);

  return (
    <>
      <SearchInput
        value={search}
        onChange={setSearch}
        placeholder={translate('חיפוש לפי שם, מתנה, פקודה או צופה')}
        label={translate('חיפוש אקשנים')}
      />
      {groups.map(name => {
        const ofGroup = (list: readonly AutomationRule[]) => list.filter(rule => groupLabel(rule) === name);
        const shown = ofGroup(matches);
        if (query && shown.length === 0) return null;
        return (
          <RuleGroup
            key={name}
            name={name}
            rules={ofGroup(rules)}
            shown={shown}
            open={query !== '' || !collapsed.has(name)}
            onToggle={() => collapse(name, !collapsed.has(name))}
            color={colors[name]}
            onColor={pickColor}
            groups={groups}
            selectedId={selectedId}
            testingId={testingId}
            {...actions}
          />
        );
      })}
      {query && matches.length === 0 && (
        <EmptyState icon="search" title={translate('לא נמצאו אקשנים')}>
          {translate('אין אקשן שמתאים ל"{0}".', nameInText(search.trim()))}
        </EmptyState>
      )}
    </>
  );
});
