import { useMemo } from 'react';
import type { AppData } from '@/core/model/data/appData';
import type { GameKind } from '@/core/model/games/gameNames';
import type { GamesState } from '@/core/model/live/live';
import { translate } from '@/core/model/text/translate';
import { linkWidget } from '@/core/model/widgets/widgetLinks';
import { sampleStage } from '@/overlay/editing/sampleLive';
import { Stage } from '@/overlay/stage/Stage';
import './PartyPreview.css';

interface PartyPreviewProps {
  data: Pick<AppData, 'links'>;
  kind: GameKind;
  games: GamesState;
}

/** A party game's overlay on its card: the game as it runs, or a sample of it. */
export function PartyPreview({ data: { links }, kind, games }: PartyPreviewProps) {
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
