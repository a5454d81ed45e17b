/*
 * Passes Wordle's sample round and three theme names to the gallery.
 */
import { WordRounds } from '@/gallery/WordRounds';
import { wordleDemo } from './demo';

export const Designs = () => (
  <WordRounds kind="wordle" themes={['flap', 'neon', 'press']} demo={wordleDemo} />
);
