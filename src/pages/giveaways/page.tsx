import { GiveawayFirstNotice } from '@/core/games/GiveawayFirstNotice';
import { AddToStudioButton } from '@/core/kit/AddToStudioButton';
import { PageHeader } from '@/core/kit/PageHeader';
import { initialLiveState } from '@/core/live/liveState';
import { translate } from '@/core/model/text/translate';
import type { PageProps } from '@/dashboard/pageContract';
import { HowItWorks } from './HowItWorks';
import { GiveawayNow } from './now/GiveawayNow';
import { SettingsCard } from './SettingsCard';
import './giveaways.css';

/** A raffle among the viewers who write a word in the chat. */
export default function Giveaways({ live, data }: PageProps<'giveaways'>) {
  const { giveaway, play } = live.games;
  // Winners who are there when the page opens are old news, and it may be there before the host has told of them.
  const told = live.games !== initialLiveState.games;
  return (
    <div className="page">
      <PageHeader
        title={translate('הגרלות')}
        description={translate(
          'הצופים כותבים מילת קוד בצ׳אט ונכנסים להגרלה. אתה מגריל, והזוכה מופיע בשידור.',
        )}
        actions={<AddToStudioButton data={data} kind="giveaway" what={translate('רכיב ההגרלה')} />}
      />
      <GiveawayFirstNotice giveaway={giveaway} queue={play?.queue} />
      <div className="gv">
        <GiveawayNow key={String(told)} giveaway={giveaway} config={data.giveaway} />
        <div className="stack">
          <SettingsCard data={data} keyword={giveaway.open ? giveaway.keyword : null} />
          <HowItWorks />
        </div>
      </div>
    </div>
  );
}
