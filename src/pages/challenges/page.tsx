/*
 * Lays out the four challenges, each as a pair of its settings and the link card of its overlay.
 * Saved settings come from `data`, while the running games and the state of the keyboard shortcuts
 * come from `live`. The team scores have a second card for the hotkeys, which edits the same saved
 * section as the teams.
 */
import type { ReactNode } from 'react';
import { GameSection } from '@/core/games/gameSections';
import { PageHeader } from '@/core/kit/PageHeader';
import { translate } from '@/core/model/text/translate';
import type { PageProps } from '@/dashboard/pageContract';
import { LinkCard } from '@/overlay/editing/linkCard/LinkCard';
import { testEvents } from '@/overlay/editing/linkCard/testEvents';
import './challenges.css';
import { HotkeysCard } from './HotkeysCard';

/** Everything that runs against the clock or between teams, each beside its overlay. */
export default function Challenges({ live, data, client }: PageProps<'challenges'>) {
  const { games, integrations } = live;
  // What the link cards have in common, spread into each of them.
  const page = { live, data, client };
  const { gift } = testEvents();
  // The battle's test event carries a gift that its first team collects, rather than whatever the
  // general test gift names. `||` makes 'Rose' step in both when there is no team or gift and when
  // the name is empty.
  const firstGift = data.giftBattle.teams[0]?.gifts[0] || 'Rose';
  return (
    <div className="page">
      <PageHeader
        icon="game"
        title={translate('אתגרים')}
        description={translate(
          'אתגר מתנות בין קבוצות, אתגר מטבעות נגד השעון, ניקוד קבוצות וסאבאתון. הניקוד והשעון נשמרים באפליקציה, אז כל מסך בשידור ובמחשב מראה בדיוק אותו דבר, גם אחרי רענון.',
        )}
      />
      <Challenge
        link={
          <LinkCard
            {...page}
            linkKey="giftBattle"
            title={translate('אתגר מתנות')}
            icon="gift"
            height={300}
            test={{ ...gift, gift: firstGift }}
          />
        }
      >
        <GameSection kind="giftBattle" data={data} games={games} />
      </Challenge>
      <Challenge
        link={
          <LinkCard
            {...page}
            linkKey="coinChallenge"
            title={translate('אתגר מטבעות')}
            icon="coin"
            height={380}
            test={gift}
          />
        }
      >
        <GameSection kind="coinChallenge" data={data} games={games} />
      </Challenge>
      <Challenge
        link={
          <LinkCard {...page} linkKey="teams" title={translate('ניקוד קבוצות')} icon="users" height={170} />
        }
      >
        <GameSection kind="teams" data={data} games={games} />
        <HotkeysCard data={data} taken={integrations.keys?.taken ?? []} />
      </Challenge>
      <Challenge
        link={<LinkCard {...page} linkKey="timer" title={translate('סאבאתון')} icon="clock" height={140} />}
      >
        <GameSection kind="timer" data={data} games={games} />
      </Challenge>
    </div>
  );
}

/**
 * Settings first and the link card after them, whatever the order in which the caller writes the
 * two. The children share one stack, so that the hotkeys come under the team scores.
 */
const Challenge = ({ children, link }: { children: ReactNode; link: ReactNode }) => (
  <section className="challenge">
    <div className="stack">{children}</div>
    {link}
  </section>
);
