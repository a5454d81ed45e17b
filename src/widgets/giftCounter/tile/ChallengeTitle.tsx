import { NameLine } from '@/overlay/text/NameLine';

/** On one line where there is no room for two. */
export const ChallengeTitle = ({ text, short = false }: { text: string; short?: boolean }) =>
  short ? (
    <NameLine className="gc-title" name={text} />
  ) : (
    <span className="gc-title gc-title-long" dir="auto">
      {text}
    </span>
  );
