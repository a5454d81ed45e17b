import { GameSection, gamesOfPage } from '@/core/games/gameSections';
import { PageHeader } from '@/core/kit/PageHeader';
import { initialLiveState } from '@/core/live/liveState';
import { translate } from '@/core/model/text/translate';
import type { PageProps } from '@/dashboard/pageContract';
import { GamesStrip } from './GamesStrip';

/** Where the streamer runs the chat games: each is a card from its own folder. */
export default function Games({ live, data }: PageProps<'games'>) {
  const { games } = live;
  // What a card finds as it opens is old news to it. The page may be there before the games' first record is, so the
  // cards open anew with that one.
  const told = games !== initialLiveState.games;
  return (
    <div className="page">
      <PageHeader
        title={translate('משחקים')}
        description={translate(
          'גלגל מזל, טיימר סאבאתון, מכירה פומבית וניקוד קבוצות. הצופים משחקים דרך הצ׳אט והמתנות, והמשחק מופיע בשידור דרך הסטודיו.',
        )}
      />
      <GamesStrip games={games} />
      {gamesOfPage.map(({ kind }) => (
        <GameSection key={`${kind} ${told}`} kind={kind} data={data} games={games} />
      ))}
    </div>
  );
}
