/*
 * Joins the live data to the canvas: new chat lines and alerts become items through the rules, and
 * `play` hands them to an `EmoteEngine`. The engine reports back through two callbacks, one that
 * stores the wall and one that sets the count and party shown by React. Backdrop, banner and hint
 * are ordinary elements around the canvas.
 */
import { useMemo, useState } from 'react';
import { formatNumber } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { useNewEntries } from '@/overlay/queues/useNewEntries';
import { useOnChange } from '@/overlay/queues/useOnChange';
import { reactionGlow, useCanvasEngine } from '@/overlay/reactions';
import { TextLine } from '@/overlay/text/TextLine';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { EmoteEngine } from './EmoteEngine';
import { itemsOfGift, itemsOfLine } from './rules';
import { emoteConfig } from './settings';
import { loadStoredWall, storeWall } from './storedWall';
import { WallBackdrop } from './WallBackdrop';
import './emoteWall.css';

const sampleMs = 650;
const demoSamples = 6;
/**
 * Being one shared object, it causes no further render when it is set while already the state.
 */
const noParty = { walls: 0, party: false };

/** The emojis of the chat, viewers' faces and gifts fly over the stage, or build a mosaic. */
export default function EmoteWallWidget({
  widget: { id, settings },
  glow,
  stats,
  feed,
  preview,
  demoAt,
  stopAt,
}: WidgetViewProps) {
  // The memo keeps the same config object through renders that only bring new chat or alerts.
  const config = useMemo(() => emoteConfig(settings, reactionGlow(glow)), [settings, glow]);
  const [{ walls, party }, setWall] = useState(noParty);
  const { canvas, play } = useCanvasEngine(
    element => {
      // A preview that is set up anew has left its celebration behind.
      setWall(noParty);
      return new EmoteEngine(element, config, {
        stored: preview ? null : loadStoredWall(id, config.wallEpoch),
        // A preview neither loads nor stores, so its samples can't replace the wall kept under
        // this `id`.
        save: wall => {
          if (!preview) storeWall(id, wall);
        },
        onWall: (filled, isParty) => setWall({ walls: filled, party: isParty }),
      });
    },
    config,
    { preview, sampleMs },
  );

  const { avatars: faces, gifts, background } = config;
  useNewEntries(stats.chat, line => {
    const items = itemsOfLine(line, faces);
    if (items.length > 0) play(wall => wall.add(items));
  });
  // The switch is asked inside the callback, so alerts that come while gifts are off still count
  // as seen and don't burst out once it is turned on.
  useNewEntries(feed, alert => {
    const items = gifts ? itemsOfGift(alert, faces) : [];
    if (items.length > 0) play(wall => wall.add(items));
  });
  useOnChange(demoAt, () =>
    play(wall => {
      for (let batch = 0; batch < demoSamples; batch++) wall.sample();
    }),
  );
  useOnChange(stopAt, () => play(wall => wall.halt()));

  return (
    <div className="rx-ew" data-theme={config.theme.id}>
      {background && <WallBackdrop theme={config.theme.id} />}
      {canvas}
      {party && (
        <div className="rx-ew-party" data-panel="own">
          <b>
            <TextLine whole text={translate('הקיר הושלם!')} />
          </b>
          {walls > 1 && <span>{translate('קיר מספר {0}', formatNumber(walls))}</span>}
        </div>
      )}
      {preview && (
        <span className="rx-hint">
          {config.theme.id === 'mosaic'
            ? translate('כל אימוג׳י בצ׳אט ממלא משבצת בקיר')
            : translate('האימוג׳ים מהצ׳אט יעופו מכאן')}
        </span>
      )}
    </div>
  );
}
