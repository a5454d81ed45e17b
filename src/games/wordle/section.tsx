/*
 * Shows the word games in one card with a tab for each, and counts the rounds that are live across
 * all of them for the status pill. The chosen kind is the only state kept here; it selects the
 * table entry, the live panel, the rules form and the studio button. The games' own state arrives
 * through `words`, which `gameSection` picks from its source.
 */
import { useState } from 'react';
import { GameCard } from '@/core/games/GameCard';
import { gameSection } from '@/core/games/gameSection';
import { AddToStudioButton } from '@/core/kit/AddToStudioButton';
import { Tabs } from '@/core/kit/controls/Tabs';
import { StatusPill } from '@/core/kit/StatusPill';
import { jumpDetail } from '@/core/links/jumpTarget';
import type { AppData } from '@/core/model/data/appData';
import type { WordGames } from '@/core/model/games/gameGroups';
import type { WordGameKind } from '@/core/model/games/words/wordRules';
import { wordRoundStatus } from '@/core/model/games/words/wordStates';
import { translate } from '@/core/model/text/translate';
import { WordLivePanel } from './card/WordLivePanel';
import { WordRulesForm } from './card/WordRulesForm';
import { wordGameTable } from './card/wordGameTable';

/** The card of all five word games. It stands in the folder of the first of them. */
export default gameSection(({ words }) => ({ words }), WordGamesSection);

/**
 * Until there is any state for word games, the empty default lets each lookup by kind give
 * undefined instead of failing.
 */
function WordGamesSection({ data, words = {} }: { data: AppData; words?: WordGames }) {
  const games = wordGameTable();
  // Read only when the card is first mounted. A link that names no known game opens the first tab.
  const [chosen, choose] = useState<WordGameKind>(() => {
    const wanted = jumpDetail('game-words');
    return games.find(({ kind }) => kind === wanted)?.kind ?? 'wordle';
  });
  // Always found: `chosen` starts as a kind from the table or `wordle`, and the tabs offer only
  // kinds from the table.
  const game = games.find(({ kind }) => kind === chosen)!;
  const live = games.filter(({ kind }) => wordRoundStatus(words[kind]) === 'live').length;
  // The panel, form and button are keyed by the chosen game, so switching tabs mounts them anew
  // and nothing half typed for one game carries over to another.
  return (
    <GameCard
      id="game-words"
      icon="game"
      title={translate('משחקי מילים')}
      description={translate(
        'חמישה משחקי צ׳אט בעברית ובאנגלית. כל משחק משחק סיבוב אחד לכל העותקים שלו בשידור.',
      )}
      state={
        live > 0 ? (
          <StatusPill kind="live">{translate('{0} פעילים', live)}</StatusPill>
        ) : (
          <StatusPill kind="idle">{translate('אין סיבוב פעיל')}</StatusPill>
        )
      }
      link={chosen}
      studio={<AddToStudioButton key={chosen} data={data} kind={chosen} what={game.name} />}
      live={
        <>
          <Tabs
            label={translate('משחק')}
            tabs={games.map(({ kind, icon, name }) => ({ id: kind, icon, label: name }))}
            value={chosen}
            onChange={choose}
          />
          <WordLivePanel key={chosen} {...{ game, words, data }} />
        </>
      }
      settings={<WordRulesForm key={chosen} game={game} state={words[chosen]} />}
    />
  );
}
