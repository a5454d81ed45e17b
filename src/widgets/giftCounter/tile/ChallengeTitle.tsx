import { FittedText } from '@/overlay/text/FittedText';
import { TextLine } from '@/overlay/text/TextLine';

/** On one line where there is no room for two. */
export const ChallengeTitle = ({ text, short = false }: { text: string; short?: boolean }) =>
  short ? (
    <TextLine className="gc-title" text={text} />
  ) : (
    <FittedText className="gc-title gc-title-long" text={text} />
  );
