/*
 * Puts the simulator page together and holds the draft of the event. The outer component boils the
 * live state down to one boolean, so that the memoized inner one can skip the updates that change
 * neither this nor the data. A draft becomes an event in buildSimEvent and goes out through the
 * log, whether the button, the shortcut or a quick fill asked for it.
 */
import { memo, useState } from 'react';
import { useEdits } from '@/core/forms/useEdits';
import { PageHeader } from '@/core/kit/PageHeader';
import type { AppData } from '@/core/model/data/appData';
import { translate } from '@/core/model/text/translate';
import type { PageProps } from '@/dashboard/pageContract';
import { Composer } from './Composer';
import { ResultsCard } from './log/ResultsCard';
import { useSimulatorLog } from './log/useSimulatorLog';
import './simulator.css';
import { buildSimEvent, firstDraft, type SimDraft } from './simEvent';
import { useSendShortcut } from './useSendShortcut';
import { useSimulatorData } from './useSimulatorData';

/** Sends made-up events through the program, and tells what each has set off and what not. */
export default function Simulator({ data: given, live }: Partial<PageProps<'simulator'>>) {
  const data = useSimulatorData(given);
  // Without a live state nothing is known about the overlays, so they aren't reported as unseen.
  const isUnseen = live !== undefined && live.presence.portrait + live.presence.landscape === 0;
  return <SimulatorPage data={data} unseen={isUnseen} />;
}

// The live state changes several times a second, and hardly ever what the page shows of it.
const SimulatorPage = memo(({ data, unseen }: { data: AppData | undefined; unseen: boolean }) => {
  // Passed as an initializer, firstDraft runs once per mount, and useEdits gets the same base
  // object on every render.
  const [first] = useState(firstDraft);
  const { value: draft, edit } = useEdits(first, { keepAs: 'simulator' });
  const log = useSimulatorLog(data);
  // Takes the draft as an argument, because a quick fill sends right after its edit, when the
  // draft of this render is still the old one.
  const send = (composed: SimDraft) => void log.send(buildSimEvent(composed));
  useSendShortcut(() => send(draft));

  return (
    <div className="page simulator">
      <PageHeader
        title={translate('סימולטור')}
        description={translate(
          'שלח כל אירוע דרך המנוע האמיתי, בלי לעלות לשידור, ותראה בדיוק מה הוא הפעיל ומה לא.',
        )}
      />
      <div className="columns sim-columns">
        <Composer
          draft={draft}
          onEdit={edit}
          onFill={(filled, atOnce) => {
            edit(filled);
            if (atOnce) send(filled);
          }}
          onSend={() => send(draft)}
          data={data}
          busy={log.busy}
        />
        <ResultsCard log={log} unseen={unseen} />
      </div>
    </div>
  );
});
