import type { ComponentProps } from 'react';
import { isolateSignedWords, sentenceDirection } from '@/core/model/text/textDirection';
import { currentLanguage } from '@/core/model/text/translate';
import { wordsWithSeams } from './StreamersWords';
import { streamersWords } from './textParts';
import './FilledText.css';

interface EventTextProps extends Omit<ComponentProps<'p'>, 'children' | 'dir'> {
  /** As `fillShownText` has filled it in: each value stands between marks. */
  text: string;
}

const values = /[\u2066-\u2068][^\u2069]*\u2069/g;

/**
 * A text of an automation or an entrance. It runs as the streamer's own words in it do, and one of values alone as the
 * page: "{name} {gift}" has the name first, whatever the two are called.
 */
export function EventText({ text, className = '', ...paragraph }: EventTextProps) {
  const dir = sentenceDirection(text.replace(values, ' '), '', currentLanguage().dir);
  const words = streamersWords(isolateSignedWords(text, dir));
  return (
    <p {...paragraph} className={`mo-sentence ${className}`} dir={dir}>
      {/* Nobody's name is parted by a hyphen. */}
      {wordsWithSeams(words.replace(values, value => value.replaceAll('\u00ad', '')))}
    </p>
  );
}
