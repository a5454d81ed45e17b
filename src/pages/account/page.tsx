/*
 * Puts the account page together from two cards and a grid of links, and keeps no state itself.
 * What changes during a stream comes in through `live`, what is saved through `data`. The
 * connection is settled once at the top and given to both cards, so they cannot disagree on
 * whether a stream is on.
 */
import type { CSSProperties } from 'react';
import { Icon } from '@/core/kit/drawings/Icon';
import { PageHeader } from '@/core/kit/PageHeader';
import { translate } from '@/core/model/text/translate';
import type { PageProps } from '@/dashboard/pageContract';
import './account.css';
import { accountFeatures } from './features';
import { LiveActivityCard } from './LiveActivityCard';
import { TikTokAccountCard } from './TikTokAccountCard';

/** Which TikTok account the program reads, what happens in its stream, and the way to everything else. */
export default function Account({ live, data }: PageProps<'account'>) {
  // Without the host nothing is known of the room any more.
  const conn = live.online ? live.conn : { ...live.conn, status: 'idle' as const };
  // With the status set to `idle`, the first card offers another user instead of leaving, and the
  // second shows 0:00. Stats and feed are passed on unchanged, so the rows stay readable without
  // the host.
  return (
    <div className="page">
      <PageHeader icon="user" title={translate('חשבון')} />
      <div className="columns account-cards">
        <TikTokAccountCard conn={conn} stored={data.settings.tiktokUsername} />
        <LiveActivityCard conn={conn} stats={live.stats} feed={live.feed} />
      </div>
      <section className="stack account-features" aria-labelledby="account-features">
        <h2 id="account-features">{translate('למה TAVRO?')}</h2>
        <p className="muted">{translate('כל מה שצריך לשידור מקצועי ב-TikTok, במקום אחד')}</p>
        <ul className="grid" style={{ '--col': '240px' } as CSSProperties}>
          {accountFeatures().map(({ route, icon, title, text }) => (
            <li key={route}>
              <a className="account-feature" href={`#/${route}`}>
                <Icon name={icon} size={22} />
                <strong>{title}</strong>
                <span>{text}</span>
              </a>
            </li>
          ))}
        </ul>
      </section>
    </div>
  );
}
