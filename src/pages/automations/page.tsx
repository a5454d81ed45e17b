/*
 * Draws the page of automation rules: the buttons that start a rule, the list of stored ones, the
 * two cards beside it and the editor of the open rule. New, ready-made, copied and listed rules
 * all go through `edit`, which passes the rule on as the `entry` of `useOpenRule`; the editor is
 * drawn while `opened` is set and goes when `close` sets it to null. One `testingId` serves the
 * list and the editor, so a test begun in one shows in the other. Callbacks, group names, the name
 * lookup and the side cards are memoized, so that a new render of the page hands the same objects
 * down.
 */
import { useCallback, useMemo } from 'react';
import { MenuButton } from '@/core/forms/MenuButton';
import { Button } from '@/core/kit/controls/Button';
import { Icon } from '@/core/kit/drawings/Icon';
import { PageHeader } from '@/core/kit/PageHeader';
import { useMediaLibrary } from '@/core/media/library';
import type { AutomationRule } from '@/core/model/automations/automations';
import { ruleTemplates } from '@/core/model/automations/rule';
import type { NameOf } from '@/core/model/automations/steps/words';
import { newAutomation } from '@/core/model/data/newRecords';
import { translate } from '@/core/model/text/translate';
import type { PageProps } from '@/dashboard/pageContract';
import { useGifts } from '@/overlay/gifts';
import './automations.css';
import { RuleEditor } from './editor/RuleEditor';
import { forgetDraft } from './editor/storedDraft';
import { groupNames } from './groups';
import { ListHead } from './list/ListHead';
import { RuleList } from './list/RuleList';
import { RulesEmptyState } from './list/RulesEmptyState';
import { copyRule } from './ruleList';
import { AlertConsole } from './screens/AlertConsole';
import { ScreenLinks } from './screens/ScreenLinks';
import { useOpenRule } from './useOpenRule';
import { useRuleTest } from './useRuleTest';

/** Where the streamer writes what the program does by itself when something happens in the stream. */
export default function Automations({ live, data }: PageProps<'automations'>) {
  const { automations, groupColors } = data;
  const { gifts } = useGifts();
  const nameOf = useMediaNames();
  const [testingId, test] = useRuleTest();
  const [opened, open] = useOpenRule(automations);

  // In a task of its own: drawing the whole editor within the click would hold up what else the page has to show.
  const edit = useCallback((entry: AutomationRule) => void setTimeout(() => open({ entry })), [open]);
  // The group is optional, so the buttons that belong to no group call `add()` inside an arrow
  // function; passed directly, `add` would take the click event for its group. The empty `actions`
  // replaces whatever steps `newAutomation` brings.
  const add = useCallback((group?: string) => edit({ ...newAutomation(group), actions: [] }), [edit]);
  const copy = useCallback(
    async (rule: AutomationRule) => {
      // The copy is stored before it is opened. When saving fails `copyRule` gives null and the
      // editor stays as it was, so nobody edits a copy that isn't in the list.
      const made = await copyRule(rule);
      if (made) edit(made);
    },
    [edit],
  );
  // Closing also drops the stored draft, so both steps belong together here.
  const close = useCallback(() => {
    forgetDraft();
    open(null);
  }, [open]);

  // The stream goes on beside them: each is drawn again for its own news alone.
  const { feed, presence } = live;
  // The element itself is memoized, and React skips a child whose element is the same object as
  // before. Writing `{ feed }` inside the memo matters: passing `live` whole would make it a
  // dependency, and a change of presence would then draw the console again.
  const alerts = useMemo(() => <AlertConsole live={{ feed }} data={data} />, [feed, data]);
  const screens = useMemo(() => <ScreenLinks live={{ presence }} data={data} />, [presence, data]);

  const groups = useGroupNames(data);
  const selectedId = opened?.entry.id;
  return (
    <div className="page automations">
      <PageHeader
        compact
        icon="zap"
        title={translate('אקשנים')}
        description={translate(
          'כשקורה משהו בשידור – מתנה, פקודה, לייקים – TAVRO מגיב לבד: מציג סרטון, מנגן צליל, מקריא או מקיש על מקש.',
        )}
      />
      <div className="automations-columns">
        <div className="stack">
          <section className="card rules-create">
            <Button variant="primary" icon="plus" className="grow" onClick={() => add()}>
              {translate('צור אקשן חדש')}
            </Button>
            <MenuButton
              label={translate('התחלות מוכנות')}
              items={ruleTemplates().map(({ icon, title, description, build }) => ({
                icon,
                label: title,
                hint: description,
                // The rule is built on the click, not while the menu is drawn.
                run: () => edit(build()),
              }))}
            >
              <Icon name="sparkle" size={18} />
              {translate('התחלות מוכנות')}
            </MenuButton>
          </section>
          <section className="card rules-card" aria-label={translate('רשימת האקשנים')}>
            <ListHead enabled={data.automationsEnabled} groups={groups} />
            {groups.length === 0 ? (
              <RulesEmptyState onStart={edit} onScratch={() => add()} />
            ) : (
              <RuleList
                rules={automations}
                groups={groups}
                colors={groupColors}
                nameOf={nameOf}
                selectedId={selectedId}
                testingId={testingId}
                onAdd={add}
                onEdit={edit}
                onCopy={copy}
                onTest={test}
              />
            )}
          </section>
        </div>
        <div className="stack">
          {alerts}
          {screens}
        </div>
      </div>
      {opened && (
        <RuleEditor
          key={opened.entry.id}
          opened={opened}
          data={data}
          obs={live.integrations.obs}
          presence={presence}
          avatar={live.stats.streamer?.avatar ?? ''}
          gifts={gifts}
          nameOf={nameOf}
          testing={testingId === opened.entry.id}
          onTest={test}
          onClose={close}
        />
      )}
    </div>
  );
}

/** The same list until a group comes or goes: hundreds of cards have it. */
function useGroupNames({ automations, groupColors }: PageProps<'automations'>['data']): readonly string[] {
  // The names are turned into text because two strings with the same content are equal, while two
  // arrays are not. Switching a rule off gives a new `automations` array, but the text stays the
  // same.
  const names = useMemo(
    () => JSON.stringify(groupNames(automations, groupColors)),
    [automations, groupColors],
  );
  // Parsed again only when the text differs, so the array keeps its identity between changes. The
  // order of the names is part of the text and counts as a change too.
  return useMemo(() => JSON.parse(names), [names]);
}

/** What the media library calls a file, also one that isn't there any more. */
function useMediaNames(): NameOf {
  const { files, missing } = useMediaLibrary();
  return useMemo(() => {
    // Of two entries with the same URL a Map keeps the later one, so a file that is in the library
    // wins over its entry in `missing`. Swapping the two spreads would reverse that.
    const names = new Map([
      ...Object.entries(missing),
      ...files.map(({ url, name }): [string, string] => [url, name]),
    ]);
    // Gives undefined for a URL found in neither place. The function is a new one only after
    // `files` or `missing` has changed.
    return url => names.get(url);
  }, [files, missing]);
}
