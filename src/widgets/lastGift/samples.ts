/*
 * Makes the sample gifts that the editor pushes through the same queue as real ones. Every sample
 * is built by demoGift and marked as demo, which keeps it from merging with a viewer's gift. One
 * is there from the start, a loop follows until a real gift arrives, and the scenarios answer the
 * test buttons of previewBus.
 */
import { translate } from '@/core/model/text/translate';
import { sampleGift } from '@/overlay/reactions/samples';
import type { PreviewScenario } from './previewBus';
import { handedKey, type NewGift } from './rules';

/** What editors play: nobody has to wait for a gift to see how one looks. */

const pictures: Record<string, string> = { Heart: 'Finger Heart' };

/**
 * The tag, not the name, decides who the sender is: the same tag and gift can merge, while two
 * tags with one name stay two viewers.
 */
function demoGift(tag: string, name: string, gift: string, unit: number, count: number): NewGift {
  const user = { id: `demo-${tag}`, name, avatar: '' };
  // Only the picture is looked up under the other name; the card and its key keep the given one.
  // Without a picture the image is empty.
  const image = sampleGift(pictures[gift] ?? gift)?.image ?? '';
  return { key: handedKey(user, gift), user, gift, image, unit, count, demo: true };
}

/**
 * A function, so that the texts are translated at each call and not once when the module loads.
 */
const names = () => ({
  noa: translate('נועה'),
  itay: translate('איתי'),
  dana: translate('דנה'),
  omer: translate('עומר'),
  tester: translate('צופה לבדיקה'),
});

/** The one that a preview begins with. */
export const firstDemoGift = (): NewGift => demoGift('dana', names().dana, 'Galaxy', 1000, 1);

/** They come one after another, for as long as nothing real does. */
export function demoLoop(): NewGift[] {
  // The order matters: the two roses follow each other and can grow into one card of six. The hook
  // starts at index 4, the Lion, as the gift of index 3 is already up.
  const { noa, itay, omer } = names();
  return [
    demoGift('noa', noa, 'Rose', 1, 1),
    demoGift('noa', noa, 'Rose', 1, 5),
    demoGift('itay', itay, 'Heart', 10, 3),
    firstDemoGift(),
    demoGift('omer', omer, 'Lion', 29_999, 1),
  ];
}

/**
 * The caller spaces these out by 650 ms for a combo and 120 ms otherwise. The combo repeats one
 * tag and gift, so 1, 4 and 10 can add up to 15 hearts; the burst has seven tags, so nothing in it
 * merges.
 */
export function scenarioGifts(scenario: PreviewScenario): NewGift[] {
  const { noa, itay, dana, omer, tester } = names();
  switch (scenario) {
    case 'small':
      return [demoGift('test', tester, 'Rose', 1, 1)];
    case 'big':
      return [demoGift('test', tester, 'Lion', 29_999, 1)];
    case 'combo':
      return [1, 4, 10].map(count => demoGift('combo', tester, 'Heart', 10, count));
    case 'burst':
      return [
        demoGift('b1', noa, 'Rose', 1, 1),
        demoGift('b2', itay, 'Heart', 10, 2),
        demoGift('b3', dana, 'Rose', 1, 7),
        demoGift('b4', omer, 'Galaxy', 1000, 1),
        demoGift('b5', noa, 'Heart', 10, 1),
        demoGift('b6', itay, 'Rose', 1, 3),
        demoGift('b7', dana, 'Heart', 10, 1),
      ];
  }
}
