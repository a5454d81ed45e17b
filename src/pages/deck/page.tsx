/*
 * Lays out the deck page, with pairing above the buttons. The pairing card is memoised and gets
 * just the switch, so other changes of the data don't redraw it through its props; the buttons
 * card takes all the data and the live OBS scenes.
 */
import { PageHeader } from '@/core/kit/PageHeader';
import { translate } from '@/core/model/text/translate';
import type { PageProps } from '@/dashboard/pageContract';
import { ButtonsCard } from './buttons/ButtonsCard';
import './deck.css';
import { PairingCard } from './pairing/PairingCard';

/** The phone as a control deck: how it is paired, and what its buttons do. */
export default function StreamDeck({ live, data }: PageProps<'deck'>) {
  return (
    <div className="page">
      <PageHeader
        title={translate('סטרים דק')}
        description={translate(
          'לוח כפתורים גדולים באייפד או בטלפון: לחיצה מפעילה אנימציה, כניסה, צליל או כל אקשן ב-TAVRO.',
        )}
      />
      <PairingCard enabled={data.deck.enabled} />
      <ButtonsCard data={data} scenes={live.integrations.obs.scenes} />
    </div>
  );
}
