/*
 * Connects the live feed to the cannon engine and puts the canvas, the cannon's picture and a hint
 * for previews on top of each other. New gifts become shots, a fresh demonstration fires samples,
 * and a stop clears the box. All three reach the engine through play.
 */
import { useEffect, useMemo, useRef } from 'react';
import { meetsMinimum, perUnit } from '@/core/model/effects/reactionRules';
import { formatNumber } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { useNewEntries } from '@/overlay/queues/useNewEntries';
import { useOnChange } from '@/overlay/queues/useOnChange';
import { reactionGlow, useCanvasEngine } from '@/overlay/reactions';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { CannonArt } from './art/CannonArt';
import { CannonEngine } from './CannonEngine';
import { cannonConfig } from './settings';
import './giftCannon.css';

const sampleMs = 1700;
const demoShots = 5;
/** A demonstration that was asked for while the view was still on its way; an older one is long over. */
const demoFreshMs = 5000;

/** Every gift fires balls with the sender's face. */
export default function GiftCannonWidget({
  widget: { settings },
  glow,
  preview,
  feed,
  demoAt,
  stopAt,
}: WidgetViewProps) {
  // Keeps the same object until the settings or the glow change, so other renders do not hand the
  // engine a new config.
  const config = useMemo(() => cannonConfig(settings, reactionGlow(glow)), [settings, glow]);
  const barrel = useRef<HTMLDivElement>(null);
  const recoil = useRef<HTMLDivElement>(null);
  // The parts are passed as functions because the refs are still empty before the picture is
  // mounted. The engine asks for them again at each use.
  const { canvas, play } = useCanvasEngine(
    element =>
      new CannonEngine(
        element,
        config,
        { barrel: () => barrel.current, recoil: () => recoil.current },
        preview,
      ),
    config,
    { preview, sampleMs },
  );

  useNewEntries(feed, ({ kind, user, coins, image = '', count = 1 }) => {
    // The minimum is held against the whole combo: 20 gifts worth 40 coins together pass a minimum
    // of 10, though each is worth 2.
    if (kind !== 'gift' || !meetsMinimum(coins, config.minCoins)) return;
    // A count of 0 becomes 1, so the coins are never shared among none.
    const gifts = Math.max(1, count);
    const shot = { avatar: user.avatar, name: user.name, gift: image, count: gifts };
    play(cannon => cannon.fire({ ...shot, coinsEach: perUnit(coins, gifts) }));
  });
  useEffect(() => {
    // Without a time there was no demonstration. The age is checked only when the effect runs, so
    // waiting longer afterwards does not cancel one that has begun.
    if (!demoAt || Date.now() - demoAt > demoFreshMs) return;
    play(cannon => {
      for (let shot = 0; shot < demoShots; shot++) cannon.sample();
    });
  }, [demoAt, play]);
  useOnChange(stopAt, () => play(cannon => cannon.clear()));

  return (
    <div className="balls gc" data-theme={config.theme.id}>
      {canvas}
      <CannonArt theme={config.theme.id} barrel={barrel} recoil={recoil} />
      {preview && (
        <span className="rx-hint">
          {config.minCoins > 1
            ? translate('כל מתנה של {0}+ מטבעות נורית מהתותח', formatNumber(config.minCoins))
            : translate('כל מתנה נורית מהתותח עם התמונה של השולח')}
        </span>
      )}
    </div>
  );
}
