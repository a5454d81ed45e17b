import { withSeams } from '@/core/model/text/longWords';
import { firstStrongDirection } from '@/core/model/text/textDirection';
import { currentLanguage } from '@/core/model/text/translate';
import {
  joinSigns,
  sentenceDirection,
  signedWordsApart,
  type TextPart,
  withJoined,
  withPrefixes,
} from './textParts';
import './FilledText.css';

interface FilledTextProps {
  parts: TextPart[];
  className?: string;
}

/**
 * A sentence with names and numbers in it. Each value stands apart from the words around it, so that no name, in
 * whatever script, mixes up the order of the line. Styles find a value by `data-token`. Commands and handles that the
 * streamer wrote stand apart, too, as `command`.
 */
export function FilledText({ parts, className = '' }: FilledTextProps) {
  return (
    <p className={`mo-sentence ${className}`} dir={sentenceDirection(parts, currentLanguage().dir)}>
      {withJoined(signedWordsApart(joinSigns(parts))).map(({ text, token, before, after }, index) => {
        if (!token) return withPrefixes(text);
        const value = (
          <bdi key={index} data-token={token} dir={firstStrongDirection(text)}>
            {withSeams(text)}
          </bdi>
        );
        return before || after ? (
          <span key={index} className="mo-value">
            {before}
            {value}
            {after}
          </span>
        ) : (
          value
        );
      })}
    </p>
  );
}
