/*
 * Edits the chat message and, below it, offers the commands and VIP phrases that the streamer has
 * set up. Clicking a row fills the draft from that rule or entrance without sending, and the
 * button beside it also sends. Both lists are taken from data, put enabled entries first, and are
 * then narrowed by the search. The lists are memoized apart from the message field, so typing
 * needn't draw them again.
 */
import { memo, type ReactNode, useState } from 'react';
import { TextField } from '@/core/forms/TextField';
import { SearchInput } from '@/core/kit/controls/SearchInput';
import { Tabs } from '@/core/kit/controls/Tabs';
import { ViewerName } from '@/core/kit/ViewerName';
import type { AutomationRule } from '@/core/model/automations/automations';
import type { AppData, VipEntry } from '@/core/model/data/appData';
import { isolatePlus } from '@/core/model/text/isolateLtr';
import { firstStrongDirection } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import { normalizeUsername } from '@/core/model/viewers/username';
import { audienceLabels } from './audienceLabels';
import { isLong, matches, QuickList, QuickRow } from './QuickList';

interface SimChatEditorProps extends QuickFillProps {
  message: string;
  onMessage: (message: string) => void;
}

/**
 * The message is split off from the other props here, and must not be passed on to QuickFill: its
 * memo compares props, and a changing message would defeat it.
 */
export const SimChatEditor = ({ message, onMessage, ...quickFill }: SimChatEditorProps) => (
  <>
    <TextField
      label={translate('ההודעה')}
      placeholder={translate('היי, או פקודה כמו !dance')}
      hint={commandHint()}
      value={message}
      onChange={onMessage}
    />
    <QuickFill {...quickFill} />
  </>
);

/**
 * For the memo to help, these have to keep their identity between renders in which only the
 * message changes.
 */
interface QuickFillProps {
  /**
   * Undefined data gives two empty lists, and so the same texts as having nothing set up.
   */
  data: Pick<AppData, 'automations' | 'vips'> | undefined;
  busy: boolean;
  /**
   * send is false for a click on the row and true for its send button. Switched-off rules are
   * passed on too, as their rows can still be clicked.
   */
  onRule: (rule: AutomationRule, send: boolean) => void;
  onVip: (vip: VipEntry, send: boolean) => void;
}

/** What the streamer has switched on first. */
const enabledFirst = <Entry extends { enabled: boolean }>(entries: readonly Entry[]): Entry[] =>
  entries.toSorted((one, other) => Number(other.enabled) - Number(one.enabled));

/** What the streamer's own rules and entrances wait for. It stands still while a message is typed. */
const QuickFill = memo(function QuickFill({ data, busy, onRule, onVip }: QuickFillProps) {
  const [tab, setTab] = useState<'commands' | 'phrases'>('commands');
  const [filter, setFilter] = useState('');
  // Rules with another trigger, or with a blank command, are left out: a value of two spaces trims
  // to an empty string, which counts as false. What remains is sorted by enabled alone; toSorted
  // is stable, so entries keep their saved order within the enabled and the disabled group.
  const commands = enabledFirst(
    data?.automations.filter(({ trigger, value }) => trigger === 'command' && value.trim()) ?? [],
  );
  // The same for entrances, where the phrase is in command and not in value.
  const phrases = enabledFirst(
    data?.vips.filter(({ trigger, command }) => trigger === 'command' && command.trim()) ?? [],
  );
  const isCommands = tab === 'commands';
  // The list before the search is applied. It decides whether there is a search field and which
  // empty text appears. With 8 commands and a search that fits none, this still has 8 entries, so
  // the field stays and QuickList says that nothing was found; judged by the rows left over, the
  // field would vanish while someone types in it.
  const listed: readonly unknown[] = isCommands ? commands : phrases;

  // Commands are searched by their text and the rule's name, phrases by their text and the
  // viewer's name and handle. An empty filter leaves every row in place. The audience badge is
  // skipped for 'all', and the club badge for a minimum level of 0, since neither narrows who can
  // set the rule off.
  const rows: ReactNode[] = isCommands
    ? commands
        .filter(({ value, name }) => matches(filter, value, name))
        .map(rule => (
          <QuickRow
            key={rule.id}
            disabled={!rule.enabled}
            busy={busy}
            tip={translate('מלא את ההודעה והצופה בלי לשלוח')}
            onFill={send => onRule(rule, send)}
          >
            <CommandText>{rule.value.trim()}</CommandText>
            <bdi className="cut muted">{rule.name.trim() || translate('אוטומציה ללא שם')}</bdi>
            {rule.audience !== 'all' && (
              <span className="badge badge-info">{audienceLabels()[rule.audience]}</span>
            )}
            {rule.minTeamLevel > 0 && (
              <span className="badge badge-violet">
                {isolatePlus(translate('מועדון {0}+', rule.minTeamLevel))}
              </span>
            )}
          </QuickRow>
        ))
    : phrases
        .filter(({ command, name, handle }) => matches(filter, command, name, handle))
        .map(vip => (
          <QuickRow
            key={vip.id}
            disabled={!vip.enabled}
            busy={busy}
            tip={translate('מלא את ההודעה ואת הצופה הזה בלי לשלוח')}
            onFill={send => onVip(vip, send)}
          >
            <CommandText>{vip.command.trim()}</CommandText>
            <ViewerName className="muted" name={vip.name.trim() || vip.handle} />
            <span className="cut ltr dim">@{normalizeUsername(vip.handle)}</span>
          </QuickRow>
        ));

  return (
    <div className="stack stack-sm">
      <Tabs
        label={translate('מילוי מהיר')}
        value={tab}
        onChange={setTab}
        tabs={[
          {
            id: 'commands',
            label: translate('פקודות מהאוטומציות'),
            icon: 'zap',
            count: commands.length,
          },
          { id: 'phrases', label: translate('משפטי VIP'), icon: 'star', count: phrases.length },
        ]}
      />
      {isLong(listed) && (
        <div className="row">
          <SearchInput
            placeholder={
              isCommands ? translate('חפש פקודה או אוטומציה') : translate('חפש משפט, שם או @משתמש')
            }
            value={filter}
            onChange={setFilter}
          />
        </div>
      )}
      {listed.length === 0 ? (
        <p className="dim small">
          {isCommands
            ? translate(
                'אין עדיין אוטומציות של פקודה בצ׳אט. כשתיצור אחת במסך האוטומציות, היא תופיע כאן לבדיקה בלחיצה.',
              )
            : translate('אין עדיין כניסות VIP שמופעלות בפקודה. כשתוסיף אחת במסך כניסות VIP, היא תופיע כאן.')}
        </p>
      ) : (
        <QuickList filter={filter}>{rows}</QuickList>
      )}
    </div>
  );
});

/** From left to right unless its words are Hebrew or Arabic: its sign then stands where viewers type it. */
const CommandText = ({ children }: { children: string }) => (
  <strong className="cut" dir={firstStrongDirection(children)}>
    {children}
  </strong>
);

/** Each of the two commands keeps its sign on its own side: a mark before it isn't enough for that. */
const commandHint = (): string =>
  translate('פקודה נבדקת כמו בשידור: \u200e40! ו-\u200e!40 נחשבות אותה פקודה.').replace(
    /\u200e(!?40!?)/g,
    '\u2066$1\u2069',
  );
