/*
 * Sets the kicker above the question, which is fitted to its place. Kicker is exported for
 * VersusLook, which puts both below its field.
 */
import { FittedText } from '@/overlay/text/FittedText';
import { kickerText, type PollView } from './pollView';

export const Kicker = ({ view }: { view: PollView }) => (
  <span className="pl-kicker">
    <i />
    {kickerText(view)}
  </span>
);

/** What this is, and what is asked. */
export const PollHeader = ({ view }: { view: PollView }) => (
  <header className="pl-head">
    <Kicker view={view} />
    <FittedText text={view.s.question} className="pl-question" />
  </header>
);
