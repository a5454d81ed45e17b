/*
 * Shows the hangman demo in the gallery under three themes.
 */
import { WordRounds } from '@/gallery/WordRounds';
import { hangmanDemo } from './demo';

export const Designs = () => (
  <WordRounds kind="hangman" themes={['rocket', 'ice', 'ring']} demo={hangmanDemo} />
);
