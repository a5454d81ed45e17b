/*
 * Shows the fountain and passes it what happens outside. The settings and the glow become one
 * config for useLikeFountain, which gives back the canvas and a play function. Bursts of likes,
 * demo requests and stop requests all reach the fountain as callbacks given to play.
 */
import { use, useEffect, useMemo } from 'react';
import { translate } from '@/core/model/text/translate';
import { glowLayers } from '@/overlay/looks';
import { useOnChange } from '@/overlay/queues/useOnChange';
import { likesContext } from '@/overlay/stage/likes';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { likeFountainSettings } from './settings';
import { useLikeFountain } from './useLikeFountain';
import './likeFountain.css';

/** Hearts rise for every like, in the colours of those who send them. */
export default function LikeFountainWidget({
  widget: { settings },
  glow,
  preview,
  demoAt,
  stopAt,
}: WidgetViewProps) {
  // Memoised so that a render caused by demoAt or stopAt alone hands the hook the same config
  // object.
  const config = useMemo(
    () => ({ ...likeFountainSettings(settings), glow: glowLayers(glow) }),
    [settings, glow],
  );
  const { canvas, play } = useLikeFountain(config, preview);
  const likes = use(likesContext);
  // What subscribe returns becomes the effect's cleanup, so unmounting ends the subscription.
  useEffect(() => likes.subscribe(bursts => play(fountain => fountain.likes(bursts))), [likes, play]);
  useOnChange(demoAt, () => play(fountain => fountain.demo()));
  useOnChange(stopAt, () => play(fountain => fountain.clear()));
  return (
    <div className="lf-widget" data-preview={preview ? '' : undefined}>
      {canvas}
      {preview && <span className="lf-hint">{translate('לבבות יעלו מכאן')}</span>}
    </div>
  );
}
