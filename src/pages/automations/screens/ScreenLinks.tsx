/*
 * Lists the action screens with their connection state, the size of their queue and a button that
 * copies their link. The state is taken in order: an open link of its own comes first, then being
 * visible in the active profile while an overlay is open, else unconnected. A typed queue size
 * waits in `useLaterSave` before the module's `saveQueueSize` writes it to the `links` section.
 * `linkKey` ties presence, stored settings and URL to the same screen.
 */
import { useRef } from 'react';
import { useBeforeLeaving } from '@/core/browser/useBeforeLeaving';
import { saveAndTell } from '@/core/forms/tellSaved';
import { linkOverlayUrl } from '@/core/host/api';
import { Card } from '@/core/kit/Card';
import { copyText } from '@/core/kit/controls/copyText';
import { IconButton } from '@/core/kit/controls/IconButton';
import { NumberField } from '@/core/kit/controls/NumberField';
import { toast } from '@/core/kit/windows/toast';
import type { AppData } from '@/core/model/data/appData';
import { activeProfileScreens } from '@/core/model/data/profileScreens';
import type { LiveState } from '@/core/model/live/live';
import { translate } from '@/core/model/text/translate';
import { linkWidget, upsertLinkWidget } from '@/core/model/widgets/widgetLinks';
import { saveSection } from '@/core/saving/sectionSaver';
import './screens.css';

interface ScreenLinksProps {
  live: Pick<LiveState, 'presence'>;
  data: Pick<AppData, 'links' | 'profiles' | 'activeProfileId'>;
}

/**
 * These numbers are shown to the streamer, looked up in the profile's screens and built into the
 * link keys.
 */
const screens = [1, 2, 3, 4, 5, 6, 7, 8];
/**
 * Stands in where the stored `maxQueue` is missing, zero or not a number.
 */
const usualQueue = 30;
/**
 * Screen 2 becomes `screen-2`. Presence counts, widget lookups and overlay URLs use this same key,
 * so a change of its form has to reach all of them.
 */
const linkKey = (screen: number): string => `screen-${screen}`;

/** The eight action screens, each as a source of its own. */
export function ScreenLinks({ live: { presence }, data }: ScreenLinksProps) {
  // Inside the component this name hides the module's function of the same name: calls from the
  // field are delayed, and the one below saves at once.
  const saveQueueSize = useLaterSave();
  const isOverlayOpen = presence.portrait + presence.landscape > 0;
  const inProfile = activeProfileScreens(data).screens;
  return (
    <Card
      icon="monitor"
      title={translate('לינקים של המסכים')}
      description={translate('כל מסך הוא מקור נפרד ב-LIVE Studio או ב-OBS. האקשנים בוחרים באיזה מסך להופיע.')}
    >
      <ul className="screen-links">
        {screens.map(screen => {
          // A key without an entry counts as zero open links.
          const ready = (presence.links[linkKey(screen)] ?? 0) > 0;
          // Without a link of its own viewers may see it all the same.
          const onAir = isOverlayOpen && inProfile.get(screen) === 'visible';
          // `linkWidget` also gives a widget for a screen with nothing stored, so an empty `links`
          // still draws all the fields.
          const { maxQueue } = linkWidget(data, linkKey(screen))!.settings;
          return (
            <li key={screen}>
              <strong>
                {translate('מסך {0}', screen)}
                <span
                  className="screen-state"
                  data-ready={ready || onAir || undefined}
                  data-tip={ready ? undefined : translate('הלינק הנפרד לא פתוח')}
                >
                  {ready
                    ? translate('מוכן')
                    : onAir
                      ? translate('מוצג בפרופיל הפעיל')
                      : translate('לא מחובר')}
                </span>
              </strong>
              <span className="muted small">{translate('תור מקסימלי')}</span>
              <NumberField
                label={translate('תור מקסימלי למסך {0}', screen)}
                min={1}
                max={100}
                decimals={0}
                value={Number(maxQueue) || usualQueue}
                onChange={size => saveQueueSize(screen, Math.round(size))}
              />
              <IconButton
                size="sm"
                icon="copy"
                label={translate('העתק את הלינק של מסך {0}', screen)}
                onClick={() => void copyLink(screen)}
              />
            </li>
          );
        })}
      </ul>
    </Card>
  );
}

async function copyLink(screen: number): Promise<void> {
  if (await copyText(linkOverlayUrl(linkKey(screen)))) toast(translate('הלינק של מסך {0} הועתק', screen));
  else toast.error(translate('ההעתקה נכשלה'));
}

/**
 * The widget is read from the `links` handed to the change, not from those the card was drawn
 * with. Its other settings are spread back in, so a save replaces `maxQueue` alone.
 */
const saveQueueSize = (screen: number, maxQueue: number): Promise<boolean> =>
  saveAndTell<AppData['links']>(
    change => saveSection('links', change, { atOnce: true }),
    links => {
      const key = linkKey(screen);
      const widget = linkWidget({ links }, key)!;
      return upsertLinkWidget({ links }, key, { ...widget, settings: { ...widget.settings, maxQueue } });
    },
    { failure: translate('השמירה נכשלה. נסה שוב.') },
  );

/**
 * Counted from the last change of a screen: 45 typed at 0 ms and 50 at 300 ms give one save, of
 * 50, at 700 ms.
 */
const quietMs = 400;

/** Saves a screen's number once nobody has typed in it for a moment, or when the streamer leaves the page before. */
function useLaterSave(): typeof later {
  // One entry per screen, so typing in one field doesn't put off another's save. A ref keeps the
  // map across renders.
  const waiting = useRef(new Map<number, { timer: ReturnType<typeof setTimeout>; save: () => void }>());
  // The timer is cleared before its save runs, or the same size would be written a second time.
  // Each save deletes its own entry, which a Map allows during iteration.
  useBeforeLeaving(() => {
    for (const { timer, save } of waiting.current.values()) {
      clearTimeout(timer);
      save();
    }
  });

  function later(screen: number, size: number): void {
    clearTimeout(waiting.current.get(screen)?.timer);
    // The entry goes first, so a later flush on leaving finds nothing left to save for this
    // screen.
    const save = () => {
      waiting.current.delete(screen);
      void saveQueueSize(screen, size);
    };
    waiting.current.set(screen, { timer: setTimeout(save, quietMs), save });
  }
  return later;
}
