/*
 * Opens the link editor on one challenge's widget, with the live figures passed along for it to
 * draw. The same link key finds the widget, goes to the editor and picks what the demo button
 * plays. Without a widget for that key nothing is drawn.
 */
import { useMemo, useState } from 'react';
import type { LiveClient } from '@/core/live/liveClient';
import type { GiftChallengeConfig } from '@/core/model/challenges/giftChallenges';
import type { AppData } from '@/core/model/data/appData';
import type { LiveState } from '@/core/model/live/live';
import { isolateText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import { linkWidget } from '@/core/model/widgets/widgetLinks';
import { type EditorView, firstView, LinkEditor } from '@/overlay/editing/linkCard/LinkEditor';
import { sendDemo } from '@/overlay/editing/testRequests';
import { challengeKey, challengeName } from './rules';
import { shownAnyway } from './shownAnyway';

interface LinkDesignDialogProps {
  challenge: GiftChallengeConfig;
  live: LiveState;
  data: AppData;
  client: LiveClient;
  onClose: () => void;
}

const previewHeight = 300;

/** How a challenge looks on its own link. */
export function LinkDesignDialog({ challenge, live, data, client, onClose }: LinkDesignDialogProps) {
  const linkKey = challengeKey(challenge.id);
  // Found once, when the dialog opens, so later changes to data don't swap the widget under the
  // editor. Another challenge needs a fresh mount, or it would keep the widget of the first.
  const [widget] = useState(() => linkWidget(data, linkKey));
  const [view, setView] = useState<EditorView>({ ...firstView, tab: 'content' });
  const { stats } = live;
  // One that is switched off can be designed as well.
  const shown = useMemo(
    () => stats.giftChallenges?.map(each => (each.id === challenge.id ? shownAnyway(each) : each)),
    [stats.giftChallenges, challenge.id],
  );
  // This waits until after the hooks, which React needs in the same order at every render.
  if (!widget) return null;
  const name = challengeName(challenge);
  return (
    <LinkEditor
      linkKey={linkKey}
      title={name}
      heading={translate('עיצוב: {0}', isolateText(name))}
      widget={widget}
      live={{ ...live, stats: { ...stats, giftChallenges: shown } }}
      data={data}
      client={client}
      height={previewHeight}
      view={view}
      onView={change => setView(now => ({ ...now, ...change }))}
      onTry={() => void sendDemo(linkKey)}
      onClose={onClose}
    />
  );
}
