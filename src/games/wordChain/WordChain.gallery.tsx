/*
 * Passes the word chain's sample round and three theme names to the gallery.
 */
import { WordRounds } from '@/gallery/WordRounds';
import { wordChainDemo } from './demo';

export const Designs = () => (
  <WordRounds kind="wordChain" themes={['stars', 'metro', 'thread']} demo={wordChainDemo} />
);
