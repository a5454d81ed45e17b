/*
 * Shows one widget's link with its address, whether it is open, a small preview and, on demand, an
 * editor. The widget comes from the saved links in `data`, while whether it is open comes from the
 * live presence, so the two change independently. Opening the editor copies the widget into local
 * state; edits work on that copy while the preview in the card goes on showing the saved one. The
 * test button and the editor's try button both go through `sendTest` when the page gives an event.
 */
import { type ReactNode, useMemo, useState } from 'react';
import { api, linkOverlayUrl } from '@/core/host/api';
import { Card } from '@/core/kit/Card';
import { Button } from '@/core/kit/controls/Button';
import { IconButton } from '@/core/kit/controls/IconButton';
import { Icon } from '@/core/kit/drawings/Icon';
import type { IconName } from '@/core/kit/drawings/iconNames';
import { StatusPill } from '@/core/kit/StatusPill';
import { toast } from '@/core/kit/windows/toast';
import { copyWidgetLink } from '@/core/links/copyWidgetLink';
import { GameJumpButton } from '@/core/links/GameJumpButton';
import { linkCardAnchor } from '@/core/links/gameAnchor';
import type { LiveClient } from '@/core/live/liveClient';
import type { AppData } from '@/core/model/data/appData';
import type { LiveEvent } from '@/core/model/events/events';
import type { LiveState } from '@/core/model/live/live';
import { translate } from '@/core/model/text/translate';
import type { WidgetRecord } from '@/core/model/widgets/widget';
import { linkWidget } from '@/core/model/widgets/widgetLinks';
import { useStable } from '@/overlay/stage/useStable';
import { sendDemo } from '../testRequests';
import './LinkCard.css';
import { firstView, LinkEditor } from './LinkEditor';
import { LinkPreview } from './LinkPreview';
import { linkPreviewHeight } from './linkPreviewHeight';

interface LinkCardProps {
  linkKey: string;
  /** In the language of the page. */
  title: string;
  icon: IconName;
  live: LiveState;
  data: AppData;
  client: LiveClient;
  /** What the test button sends, one of `testEvents`. Without it there is no button, and the editor tries a demo. */
  test?: LiveEvent;
  /** Of the preview, in pixels. */
  height?: number;
  /** Tools of the page's own. */
  extra?: ReactNode;
}

/**
 * Sends the event whether or not anyone can see it; `isSeen` only picks the wording. A failure is
 * told first, as it makes the question of who saw it pointless.
 */
async function sendTest(event: LiveEvent, isSeen: boolean): Promise<void> {
  const { ok } = await api.simulate(event);
  if (!ok) toast.error(translate('הבדיקה לא נשלחה. ודא שהאפליקציה פועלת.'));
  else if (isSeen) toast(translate('נשלח אירוע בדיקה'));
  else toast.info(translate('אף אוברליי פתוח לא מציג את זה, אז זה לא נראה בשידור.'));
}

/** The link of one widget: its address, how it looks now, and its settings. A key that names no widget has no card. */
export function LinkCard({
  linkKey,
  title,
  icon,
  live,
  data,
  client,
  test,
  height = 200,
  extra,
}: LinkCardProps) {
  const { links } = data;
  // Looked up again only when the links or the key change, not for each live message, of which
  // there may be many.
  const widget = useStable(useMemo(() => linkWidget({ links }, linkKey), [links, linkKey]));
  // A copy of the widget, null while the editor is closed. Each opening makes a new object, and
  // that identity tells one opening from the next: if a first editor is closed and a second
  // opened, a late close from the first finds another object here and leaves it alone.
  const [edited, setEdited] = useState<WidgetRecord | null>(null);
  // Kept in the card and not in the editor, so the view chosen there survives closing and opening
  // again. The editor reports only what changed, which is merged in.
  const [view, setView] = useState(firstView);
  // Only after the hooks, since a key may gain or lose its widget between renders and their order
  // must not change.
  if (!widget) return null;

  const address = linkOverlayUrl(linkKey);
  const { portrait, landscape, links: openLinks } = live.presence;
  // A link that nobody has opened may be missing from the counts: with `{ text: 1 }` the link
  // `text` is open, and `timer` counts as 0.
  const isOpen = (openLinks[linkKey] ?? 0) > 0;
  // Wider than `isOpen`: with one portrait overlay and no open link, the pill says not open, yet a
  // test event is told as sent without the warning.
  const isSeen = isOpen || portrait + landscape > 0;
  return (
    <Card
      id={linkCardAnchor(linkKey)}
      className="link-card"
      title={
        <span className="link-card-title">
          <Icon name={icon} size={18} />
          {title}
        </span>
      }
      actions={
        <>
          <span
            data-tip={translate(
              isOpen ? 'הלינק פתוח עכשיו בתוכנת השידור' : 'הלינק עוד לא פתוח בתוכנת השידור',
            )}
          >
            <StatusPill kind={isOpen ? 'ok' : 'idle'}>{translate(isOpen ? 'פעיל' : 'לא פתוח')}</StatusPill>
          </span>
          {extra}
          <GameJumpButton kind={linkKey} />
        </>
      }
    >
      <div className="link-card-address">
        <Button size="sm" icon="copy" onClick={() => void copyWidgetLink(linkKey)}>
          {translate('העתק')}
        </Button>
        <code className="ltr cut" data-tip={address}>
          {address}
        </code>
        {test && (
          <IconButton
            size="sm"
            icon="play"
            label={translate('שלח אירוע בדיקה')}
            onClick={() => void sendTest(test, isSeen)}
          />
        )}
        <IconButton
          size="sm"
          icon="gear"
          label={translate('הגדרות')}
          onClick={() => setEdited({ ...widget })}
        />
      </div>
      <LinkPreview
        widget={widget}
        live={live}
        client={client}
        height={linkPreviewHeight(widget, height)}
        lazy
      />
      {edited && (
        <LinkEditor
          {...{ linkKey, title, live, data, client, height, view }}
          widget={edited}
          onView={change => setView(now => ({ ...now, ...change }))}
          onTry={() => void (test ? sendTest(test, isSeen) : sendDemo(linkKey))}
          // A save that is answered late must not close an editor that was opened since.
          onClose={() => setEdited(now => (now === edited ? null : now))}
        />
      )}
    </Card>
  );
}
