/*
 * Lays out the battle page: demo buttons in the header, the status card, the link for the stream
 * and the fog explanation. The battle is read from the live state and not altered here; buttons
 * post an operation, and its effect shows once new live state arrives. One running key, shared by
 * the demo, stop and clear buttons, tells which of them waits for an answer.
 */
import { postBattleOp } from '@/core/battles/postBattleOp';
import { Button } from '@/core/kit/controls/Button';
import { PageHeader } from '@/core/kit/PageHeader';
import { translate } from '@/core/model/text/translate';
import type { PageProps } from '@/dashboard/pageContract';
import { LinkCard } from '@/overlay/editing/linkCard/LinkCard';
import './battles.css';
import { FogCard } from './FogCard';
import { StatusCard } from './StatusCard';
import { useRunning } from './useRunning';

/** What is known of the battle in the live room, and the bar that shows it on the stream. */
export default function Battles({ live, data, client }: PageProps<'battles'>) {
  // Undefined when either level is absent, which StatusCard treats like an idle battle.
  const battle = live.games.battles?.tiktokBattle;
  // The keys name buttons, not operations: both demos post 'demo', so they need 'withheld' and
  // 'sent' to be told apart. Pressing a second button moves the busy mark to it, and the answer to
  // the first then leaves that mark in place.
  const { running, run } = useRunning();
  return (
    <div className="page">
      <PageHeader
        icon="trophy"
        title={translate('קרבות טיקטוק')}
        description={translate(
          'הניקוד של שני הצדדים בקרב, חי על המסך, עם 3 התומכים המובילים, הטיימר והבוסטים. כשהיריב מפעיל ערפל, מוצג מה שאפשר לדעת, ותמיד כתוב אם זה המספר של טיקטוק או הערכה.',
        )}
        actions={
          <>
            <Button
              icon="play"
              busy={running === 'withheld'}
              onClick={() => void run('withheld', () => postBattleOp('demo', { fog: 'withheld' }))}
            >
              {translate('הדגמה: ערפל שמסתיר')}
            </Button>
            <Button
              icon="play"
              busy={running === 'sent'}
              onClick={() => void run('sent', () => postBattleOp('demo', { fog: 'sent' }))}
            >
              {translate('הדגמה: ערפל שנחשף')}
            </Button>
            {battle?.demo && (
              <Button
                icon="stop"
                busy={running === 'stop'}
                onClick={() => void run('stop', () => postBattleOp('stop'))}
              >
                {translate('עצור הדגמה')}
              </Button>
            )}
          </>
        }
      />
      <div className="columns">
        <StatusCard
          battle={battle}
          isConnected={live.conn.status === 'connected'}
          isClearing={running === 'reset'}
          onClear={() => void run('reset', () => postBattleOp('reset'))}
        />
        <LinkCard
          {...{ live, data, client }}
          linkKey="tiktokBattle"
          title={translate('בר הקרב')}
          icon="trophy"
          height={220}
        />
      </div>
      <FogCard />
    </div>
  );
}
