/*
 * Shows a word game's board within the app by running the overlay's own Stage on a sample stage,
 * with the real word games put in place of the sample ones. The board is inert, so it can be
 * neither clicked nor focused.
 */
import { useMemo } from 'react';
import { previewClient } from '@/core/games/previewClient';
import type { AppData } from '@/core/model/data/appData';
import type { WordGames } from '@/core/model/games/gameGroups';
import type { WordGameKind } from '@/core/model/games/words/wordRules';
import { translate } from '@/core/model/text/translate';
import { linkWidget } from '@/core/model/widgets/widgetLinks';
import { sampleStage } from '@/overlay/editing/sampleLive';
import { Stage } from '@/overlay/stage/Stage';
import './card.css';

interface BoardPreviewProps {
  kind: WordGameKind;
  words: WordGames;
  data: AppData;
}

/** The board as the stream has it, an empty one too. */
export function BoardPreview({ kind, words, data: { links } }: BoardPreviewProps) {
  // Memoized so that the Stage gets the same array until the links or the kind change. Without a
  // widget for this kind there is no array, and the whole figure is left out.
  const widgets = useMemo(() => {
    const widget = linkWidget({ links }, kind);
    return widget && [widget];
  }, [links, kind]);
  const stage = sampleStage();
  // Only words is replaced; the other games stay as the sample stage has them.
  const games = useMemo(() => ({ ...stage.games, words }), [stage, words]);
  if (!widgets) return null;
  return (
    <figure className="word-preview" aria-label={translate('תצוגה מקדימה')} data-kind={kind}>
      <div inert>
        <Stage
          {...stage}
          {...{ games, widgets }}
          client={previewClient}
          orientation="portrait"
          preview={false}
          sample={false}
          fill
        />
      </div>
    </figure>
  );
}
