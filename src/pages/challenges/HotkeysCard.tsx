/*
 * Edits the list of keys that give points to teams, as a draft of the `teams` section that is
 * written on saving. A hotkey refers to its team by position, and the teams themselves are saved
 * from another card, so unsaved hotkeys have to be moved whenever the saved teams change. For that
 * the card remembers which teams its draft was made for and compares them after each render.
 * Doubled keys block saving, while keys that another program holds only bring a warning.
 */
import { useLayoutEffect, useRef, useState } from 'react';
import { useSectionDraft } from '@/core/forms/useSectionDraft';
import { TeamSelect } from '@/core/games/TeamSelect';
import { Card } from '@/core/kit/Card';
import { Button } from '@/core/kit/controls/Button';
import { IconButton } from '@/core/kit/controls/IconButton';
import { NumberField } from '@/core/kit/controls/NumberField';
import { SaveBar } from '@/core/kit/controls/SaveBar';
import { Notice } from '@/core/kit/Notice';
import { toast } from '@/core/kit/windows/toast';
import { moveHotkeys } from '@/core/model/challenges/teamPlaces';
import type { AppData, TeamHotkey } from '@/core/model/data/appData';
import { isolateLtr } from '@/core/model/text/isolateLtr';
import { translate } from '@/core/model/text/translate';
import { withCommas } from '@/core/model/text/withCommas';
import { keepUnsaved, readUnsaved } from '@/core/saving/unsaved';
import { HotkeyButton } from './HotkeyButton';

interface HotkeysCardProps {
  data: AppData;
  /** Saved keys that another program holds. */
  taken: readonly string[];
}

/**
 * At this number of rows the button that adds one disappears.
 */
const mostHotkeys = 12;
/** The teams that the unsaved keys speak of. */
const knownAs = 'teams of hotkeys';

/** Keys that give a team points, wherever the streamer is on the computer. */
export function HotkeysCard({ data, taken }: HotkeysCardProps) {
  const draft = useSectionDraft(data, 'teams');
  const { teams, hotkeys } = draft.value;
  // Puts only `hotkeys` in the draft, so this card never edits the teams of the same section.
  const edit = (next: TeamHotkey[]) => draft.edit({ hotkeys: next });

  // The teams are saved on another card, and what isn't saved here yet must go on meaning the same ones.
  const [kept] = useState(() => readUnsaved(knownAs));
  // Teams kept from before take precedence over the current ones: they may have been saved
  // differently while this card wasn't mounted, and the first comparison has to notice that.
  const known = useRef(Array.isArray(kept) ? (kept as typeof teams) : data.teams.teams);
  // Example: with red, green and blue, an unsaved F7 for team 2 means blue. Once green is removed
  // and saved, blue is team 1, so F7 has to become team 1, and a key for green goes.
  const follow = () => {
    const before = known.current;
    // Set before `edit`, whose new render runs this again: by then both sides are the same array
    // and nothing is moved twice.
    known.current = data.teams.teams;
    const { hotkeys: unsaved } = draft.changes;
    if (unsaved && before !== known.current) edit(moveHotkeys(unsaved, before, known.current));
    keepUnsaved(knownAs, unsaved && known.current);
  };
  // Without a dependency list it runs after every render, as either the draft or the data may have
  // changed. A layout effect comes before the browser paints, so no key is seen beside the wrong
  // team.
  useLayoutEffect(follow);

  // A new row has an empty key. Without the filter, two rows still waiting for a key would count
  // as doubled.
  const keys = hotkeys.map(({ key }) => key).filter(Boolean);
  const isShared = new Set(keys).size < keys.length;
  // Taken from the saved hotkeys, not the draft, since `taken` speaks of saved keys.
  const lost = data.teams.hotkeys.map(({ key }) => key).filter(key => taken.includes(key));

  const save = () => {
    if (isShared) toast.error(translate('אותו מקש פעמיים'));
    else void draft.save({ success: translate('הקיצורים נשמרו') });
  };

  return (
    <Card
      icon="keyboard"
      title={translate('קיצורי מקלדת לניקוד')}
      description={translate('מוסיפים או מורידים נקודות לקבוצה מכל מקום במחשב, גם מתוך משחק.')}
    >
      <div className="stack">
        <p className="muted small">
          {translate(
            'עדיף מקשי F או המקלדת המספרית, כדי לא להתנגש עם משחקים. אותיות ומספרים רגילים צריכים Ctrl, Alt או Shift.',
          )}
        </p>
        {hotkeys.map((hotkey, index) => {
          // `with` returns a copy, so the array that the draft handed out stays unchanged.
          const change = (fields: Partial<TeamHotkey>) => edit(hotkeys.with(index, { ...hotkey, ...fields }));
          return (
            <div key={index} className="row">
              <HotkeyButton value={hotkey.key} onChange={key => change({ key })} />
              <TeamSelect
                className="hotkey-team"
                teams={teams}
                value={hotkey.team}
                onChange={team => change({ team })}
              />
              <NumberField
                value={hotkey.points}
                min={-1_000_000}
                max={1_000_000}
                label={translate('נקודות')}
                onChange={points => change({ points })}
              />
              <IconButton
                size="sm"
                icon="x"
                label={translate('הסר')}
                onClick={() => edit(hotkeys.toSpliced(index, 1))}
              />
            </div>
          );
        })}
        {isShared && <Notice kind="warn">{translate('אותו מקש לא יכול להפעיל שני דברים.')}</Notice>}
        {lost.length > 0 && (
          <Notice kind="warn">
            {translate('מקשים שתוכנה אחרת תופסת, ולכן לא יעבדו: {0}', withCommas(lost.map(isolateLtr)))}
          </Notice>
        )}
        {hotkeys.length < mostHotkeys && (
          <div>
            <Button
              size="sm"
              icon="plus"
              onClick={() => edit([...hotkeys, { key: '', team: 0, points: 10 }])}
            >
              {translate('הוסף קיצור')}
            </Button>
          </div>
        )}
        {draft.dirty && <SaveBar draft={draft} onSave={save} />}
      </div>
    </Card>
  );
}
