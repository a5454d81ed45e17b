/*
 * Makes the card that a streamer starts out with, in a chosen size. Its cells are cut from one
 * list of 25, built anew on each call, so the texts are translated at that time and no two cards
 * share cell objects. The small helpers below fill in what differs from a blank cell.
 */
import { translate } from '@/core/model/text/translate';
import { type BingoCard, type BingoCell, blankBingoCell } from './rules';

/** What happens in most streams; a smaller card has the first of them. */
const usualCells = (): BingoCell[] => [
  byGift(translate('מישהו שולח ורד'), 'Rose', 1),
  byHand(translate('הסטרימר צוחק')),
  byWord(translate('״שלום״ בצ׳אט'), translate('שלום'), 3),
  byHand(translate('קרב לייב')),
  byGift(translate('10 אצבעות'), 'Finger Heart', 10),
  byWord(translate('״אש״ בצ׳אט'), translate('אש'), 5),
  byHand(translate('שיר ברקע')),
  byHand(translate('מישהו שואל מאיפה')),
  byHand(translate('הסטרימר שותה')),
  byHand(translate('תקלה טכנית')),
  byWord(translate('״חח״ בצ׳אט'), translate('חח'), 5),
  byGift(translate('5 ורדים'), 'Rose', 5),
  byHand(translate('צופה חדש עוקב')),
  byWord(translate('״מלך״ בצ׳אט'), translate('מלך'), 3),
  byHand(translate('ריקוד קטן')),
  byHand(translate('שאלה אישית')),
  byHand(translate('הסטרימר מתעצבן')),
  byGift(translate('פופקורן'), 'Popcorn', 1),
  byWord(translate('״וואו״ בצ׳אט'), translate('וואו'), 3),
  byHand(translate('מישהו מבקש ברכה')),
  byHand(translate('החיה של הסטרימר')),
  byWord(translate('״לב״ בצ׳אט'), translate('לב'), 5),
  byHand(translate('בקשת שיר')),
  byHand(translate('הסטרימר שר')),
  byHand(translate('100 לייקים לצופה')),
];

/**
 * The base of the two helpers below, which override its kind and add their own fields.
 */
const byHand = (label: string): BingoCell => ({ ...blankBingoCell, label });
const byGift = (label: string, gift: string, need: number): BingoCell => ({
  ...byHand(label),
  kind: 'gift',
  gift,
  need,
});
const byWord = (label: string, word: string, need: number): BingoCell => ({
  ...byHand(label),
  kind: 'chat',
  word,
  need,
});

/**
 * Size 3 takes the first 9 cells, size 4 the first 16 and size 5 all 25. A larger size would run
 * out of cells and no longer match size squared, so the list has to grow with it. The order
 * matters too: the first nine mix five manual cells, two gifts and two words.
 */
export const defaultBingoCard = (size = 3): BingoCard => ({
  title: translate('בינגו של הלייב'),
  size,
  cells: usualCells().slice(0, size ** 2),
  free: true,
  claim: 'chat',
  command: '!bingo',
  reward: 0,
});
