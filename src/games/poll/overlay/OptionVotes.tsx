import type { ReactNode } from 'react';
import { withSeams } from '@/core/model/text/longWords';
import { ChatKey } from '@/overlay/party/ChatKey';
import { useFittedText } from '@/overlay/text/useFittedText';

interface OptionVotesProps {
  keyword: string;
  /** Gives it a size, and its letters one that is multiplied by `--fit`. */
  className: string;
  children?: ReactNode;
}

/** Of letters: most options have a number to vote with. */
const shortWord = 3;

/** How to vote for an option, and what it has. A long word leaves the figure a line of its own. */
export function OptionVotes({ keyword, className, children }: OptionVotesProps) {
  const place = useFittedText<HTMLDivElement>({ wraps: true });
  return (
    // Six options stand side by side, and each may have a word of 20 letters.
    <div
      ref={place}
      className={`pl-votes ${className}`}
      data-long={keyword.length > shortWord ? '' : undefined}
      data-meant="small short torn figure"
    >
      <ChatKey>{withSeams(keyword)}</ChatKey> <span>{children}</span>
    </div>
  );
}
