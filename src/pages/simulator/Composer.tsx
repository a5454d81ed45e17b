/*
 * Lays out the simulator's form in three numbered steps, for the viewer, the kind of event and its
 * details, with a send button below them. It keeps no state of its own: the draft comes in from
 * the owner, and changes go back through onEdit, onFill and onSend. The line beside the button
 * shows the id that toSimulatedUser makes from the viewer, not the handle as it was typed.
 */
import type { ReactNode } from 'react';
import { Button } from '@/core/kit/controls/Button';
import { Kbd } from '@/core/kit/Kbd';
import type { AppData } from '@/core/model/data/appData';
import { translate } from '@/core/model/text/translate';
import { EventDetails } from './details/EventDetails';
import { KindTiles } from './KindTiles';
import type { SimDraft } from './simEvent';
import { ViewerFields } from './ViewerFields';
import { newSimViewer, toSimulatedUser } from './viewer';

interface ComposerProps {
  draft: SimDraft;
  /**
   * Gets just the fields that changed, such as { kind }, so the owner has to merge them into the
   * draft.
   */
  onEdit: (change: Partial<SimDraft>) => void;
  /**
   * Gets a whole draft instead of a change, and whether to send it at once.
   */
  onFill: (draft: SimDraft, send: boolean) => void;
  onSend: () => void;
  data: AppData | undefined;
  busy: boolean;
}

/** Puts an event together: who, what, and all that belongs to it. */
export function Composer({ draft, onEdit, onFill, onSend, data, busy }: ComposerProps) {
  const { viewer, kind } = draft;
  return (
    <section className="card sim-composer">
      <Step
        number={1}
        title={translate('מי שולח')}
        action={
          <Button size="sm" variant="ghost" icon="refresh" onClick={() => onEdit({ viewer: newSimViewer() })}>
            {translate('צופה חדש')}
          </Button>
        }
      >
        <ViewerFields viewer={viewer} onChange={next => onEdit({ viewer: next })} />
      </Step>
      <Step number={2} title={translate('מה קורה')}>
        <KindTiles value={kind} onChange={next => onEdit({ kind: next })} />
      </Step>
      <Step number={3} title={translate('פרטים')}>
        <EventDetails draft={draft} onEdit={onEdit} onFill={onFill} data={data} busy={busy} />
      </Step>
      <div className="sim-send" data-toasts-above>
        <Button variant="primary" size="lg" icon="play" busy={busy} onClick={onSend}>
          {translate('שלח את האירוע')}
        </Button>
        <span className="dim small">
          {translate('או')} <Kbd>Ctrl Enter</Kbd> {translate('· נשלח בתור')}{' '}
          <span className="ltr">@{toSimulatedUser(viewer).id}</span>
        </span>
      </div>
    </section>
  );
}

interface StepProps {
  number: number;
  title: string;
  action?: ReactNode;
  children: ReactNode;
}

/**
 * Composer can use this constant from above its definition because it reads it while rendering,
 * after the module has loaded. The title is both the heading and the section's accessible name.
 */
const Step = ({ number, title, action, children }: StepProps) => (
  <section className="sim-step" aria-label={title}>
    <header>
      <span className="ordinal">{number}</span>
      <h2>{title}</h2>
      {action}
    </header>
    {children}
  </section>
);
