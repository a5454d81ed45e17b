/*
 * Turns the widget's feed into calls on a `BombEngine`, which does the drawing on a canvas.
 * Settings and glow become one config, which `useCanvasEngine` takes along with the function that
 * creates the engine. New gifts, demonstrations and stops then reach the engine through `play`.
 */
import { useMemo } from 'react';
import { meetsMinimum } from '@/core/model/effects/reactionRules';
import { translate } from '@/core/model/text/translate';
import { useNewEntries } from '@/overlay/queues/useNewEntries';
import { useOnChange } from '@/overlay/queues/useOnChange';
import { reactionGlow, useCanvasEngine } from '@/overlay/reactions';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { BombEngine } from './BombEngine';
import { bombConfig } from './settings';
import './avatarBomb.css';

const sampleMs = 1500;
const demoDrops = 3;
/** Nobody waits longer in front of a preview. */
const longestPreviewFuse = 8;

/** Every gift drops a bomb with the sender's face. */
export default function AvatarBombWidget({
  widget: { settings },
  glow,
  preview,
  feed,
  demoAt,
  stopAt,
}: WidgetViewProps) {
  const chosen = useMemo(() => bombConfig(settings, reactionGlow(glow)), [settings, glow]);
  // Shortens a long fuse only in a preview: 12 becomes 8, while 0 stays 0, so a bomb that waits
  // still does.
  const config = useMemo(
    () => (preview ? { ...chosen, fuse: Math.min(longestPreviewFuse, chosen.fuse) } : chosen),
    [preview, chosen],
  );
  const { canvas, play } = useCanvasEngine(element => new BombEngine(element, config, preview), config, {
    preview,
    sampleMs,
  });

  useNewEntries(feed, ({ kind, user, coins, image = '' }) => {
    if (kind !== 'gift' || !meetsMinimum(coins, config.minCoins)) return;
    play(bombs => bombs.drop({ avatar: user.avatar, name: user.name, gift: image, coins }));
  });
  useOnChange(demoAt, () =>
    play(bombs => {
      // Must come before the samples: it sets off only what already lies there, so the new bombs
      // survive it.
      bombs.detonateAll();
      for (let drop = 0; drop < demoDrops; drop++) bombs.sample();
    }),
  );
  useOnChange(stopAt, () => play(bombs => bombs.clear()));

  // The hint reads `chosen`, not `config`, or a fuse of 30 seconds would be announced as 8.
  return (
    <div className="balls ab" data-theme={config.theme.id}>
      {canvas}
      {preview && (
        <span className="rx-hint">
          {chosen.fuse > 0
            ? translate('כל מתנה מפילה פצצה שמתפוצצת אחרי {0} שניות', chosen.fuse)
            : translate('כל מתנה מפילה פצצה עם התמונה של השולח')}
        </span>
      )}
    </div>
  );
}
