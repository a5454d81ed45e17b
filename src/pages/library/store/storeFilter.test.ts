/*
 * Checks which categories offeredCategories gives, and in what order, with an empty store and with
 * own items in it.
 */
import { expect, test } from 'vitest';
import { defaultCloudConfig } from '@/core/model/service/cloudConfig';
import { offeredCategories } from './storeFilter';

test('offers a category that is retired or hidden only while something stands in it', () => {
  const own = (category: string) => ({
    id: category,
    file: '',
    name: '',
    category,
    priceAgorot: 0,
    description: '',
  });
  // Puts a withheld category among the maker's own, to show that being listed there isn't enough.
  const config = { ...defaultCloudConfig, categories: ['חגיגות', 'חדש'], hiddenCategories: ['אנימה'] };
  expect(offeredCategories(config, [])).toEqual(['חדש', 'מתנות', 'תחרויות', 'אחר']);
  // The empty category is dropped, and one known just from an item comes last.
  expect(offeredCategories(config, [own('כניסות'), own('אנימה'), own('')])).toEqual([
    'חדש',
    'מתנות',
    'אנימה',
    'תחרויות',
    'אחר',
    'כניסות',
  ]);
});
