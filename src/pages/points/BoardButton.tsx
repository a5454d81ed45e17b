/*
 * Offers to add a leaderboard by points to the active profile, and turns into a link to the studio
 * when a visible one is there. Adding builds the widget here and appends it through `saveProfile`;
 * the button changes to the link once `data` comes in with the new widget.
 */
import { useState } from 'react';
import { tellSaved } from '@/core/forms/tellSaved';
import { Button, buttonClass } from '@/core/kit/controls/Button';
import { Icon } from '@/core/kit/drawings/Icon';
import { toast } from '@/core/kit/windows/toast';
import { type AppData, activeProfile } from '@/core/model/data/appData';
import { inFreePlace } from '@/core/model/studio/studioDoc';
import { translate } from '@/core/model/text/translate';
import { newWidget } from '@/core/model/widgets/newWidget';
import { saveProfile } from '@/core/saving/profileSaver';
import { boardTitle } from './renameBoards';

interface BoardButtonProps {
  data: AppData;
  /** What the points are called. */
  unit: string;
}

/** Puts a ranking by points on the stream, or leads to the one that is there. */
export function BoardButton({ data, unit }: BoardButtonProps) {
  const [busy, setBusy] = useState(false);
  const profile = activeProfile(data);
  // A hidden leaderboard, or one that ranks by another metric, does not count, so the button is
  // still offered.
  const isThere = profile?.widgets.some(
    ({ kind, visible, settings }) => kind === 'leaderboard' && visible && settings.metric === 'points',
  );
  if (isThere) {
    return (
      <a className={buttonClass()} href="#/studio">
        <Icon name="studio" size={18} />
        {translate('טבלת המובילים בסטודיו')}
      </a>
    );
  }
  const add = async () => {
    if (!profile) return;
    const plain = newWidget('leaderboard');
    // Only the name, the metric and the title are replaced; the other settings keep the defaults
    // of a new leaderboard.
    const board = {
      ...plain,
      name: translate('מובילי ה{0}', unit),
      settings: { ...plain.settings, metric: 'points', title: boardTitle(unit) },
    };
    setBusy(true);
    // The widget is added to the `current` profile handed in by the saver, not to the one from
    // this render, so widgets changed in the meantime are kept.
    const result = await saveProfile(profile.id, current => ({
      ...current,
      widgets: [...current.widgets, inFreePlace(board, current.widgets)],
    }));
    setBusy(false);
    // A failure ends here, and the button can be pressed again.
    if (!result.ok) return void tellSaved(result, { failure: translate('ההוספה לסטודיו נכשלה. נסה שוב.') });
    toast(translate('טבלת מובילי ה{0} נוספה לסטודיו', unit), {
      action: {
        label: translate('פתח'),
        run: () => {
          location.hash = '#/studio';
        },
      },
    });
  };
  return (
    <Button icon="studio" busy={busy} onClick={() => void add()}>
      {translate('הוסף טבלת מובילים לסטודיו')}
    </Button>
  );
}
