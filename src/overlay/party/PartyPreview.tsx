/*
 * Puts one game's record into an otherwise initial live state and draws it with the widget of that
 * game on a portrait stage. The stage is inert, so it takes neither clicks nor focus.
 */
import { useMemo } from 'react';
import { initialLiveState } from '@/core/live/liveState';
import type { AppData } from '@/core/model/data/appData';
import type { PlayState } from '@/core/model/games/gameGroups';
import type { GameKind } from '@/core/model/games/gameNames';
import { translate } from '@/core/model/text/translate';
import { linkWidget } from '@/core/model/widgets/widgetLinks';
import { sampleStage } from '@/overlay/editing/sampleLive';
import { Stage } from '@/overlay/stage/Stage';
import './PartyPreview.css';

interface PartyPreviewProps<Kind extends PartyKind> {
  data: Pick<AppData, 'links'>;
  kind: Kind;
  /** The game's record in the live state. */
  state: PlayState[Kind];
}

type PartyKind = GameKind & keyof PlayState;

/** A party game's overlay on its card: the game as it runs, or a sample of it. */
export function PartyPreview<Kind extends PartyKind>({
  data: { links },
  kind,
  state,
}: PartyPreviewProps<Kind>) {
  // Kept until the kind or the record changes, so other renders hand the stage the same object.
  const games = useMemo(() => ({ ...initialLiveState.games, play: { [kind]: state } }), [kind, state]);
  // Depends on the links alone, as `data` may be a new object around the same ones. Without a
  // widget the result is empty and nothing is drawn.
  const widgets = useMemo(() => {
    const widget = linkWidget({ links }, kind);
    return widget && [widget];
  }, [links, kind]);
  if (!widgets) return null;
  const label = translate('תצוגה מקדימה');
  return (
    <figure className="party-preview" aria-label={label}>
      <div inert>
        <Stage {...sampleStage()} games={games} widgets={widgets} orientation="portrait" fill />
      </div>
      <figcaption>{label}</figcaption>
    </figure>
  );
}
