// @vitest-environment happy-dom
import { act, useState } from 'react';
import { createRoot } from 'react-dom/client';
import { expect, test, vi } from 'vitest';
import { defaultTtsSettings } from '@/core/model/data/defaultAppData';
import { TemplateCard } from './TemplateCard';

/**
 * Set by `Owner` at each render, so that the test can read the current template from outside
 * React.
 */
let template = '';
/**
 * Replaces the whole template as the owner would, without going through the card.
 */
let write: (template: string) => void;
/**
 * Plays the part of the page: keeps the settings in state and merges in the fields that the card
 * edits.
 */
function Owner() {
  const [settings, set] = useState(defaultTtsSettings);
  ({ template } = settings);
  write = next => set({ ...settings, template: next });
  return <TemplateCard settings={settings} edit={fields => set({ ...settings, ...fields })} />;
}

test('a tag goes in place of what is selected, and never makes the template too long or half an emoji', async () => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  vi.useFakeTimers();
  const usual = defaultTtsSettings().template;
  const root = createRoot(document.body.appendChild(document.createElement('main')));
  act(() => root.render(<Owner />));
  const field = document.querySelector('input')!;
  const chips = document.querySelectorAll<HTMLButtonElement>('[role="group"] button');
  // The second tag is passed over. The fourth chip is the one that restores the default.
  const [name, , message, restore] = chips;
  // The order matters: the text has to be in the field before a range of it can be selected, and
  // the selection has to stand before the click. The fake clock then runs 50 ms, so that work put
  // off by a timer is done before the caret is read.
  const insert = async (into: string, from: number, to: number, chip = message!) => {
    act(() => write(into));
    act(() => field.focus());
    field.setSelectionRange(from, to);
    act(() => chip.click());
    await act(() => vi.advanceTimersByTimeAsync(50));
    return [template, field.selectionStart, field.selectionEnd];
  };

  // Offsets 4 to 7 cover the name. The tag that replaces it has 4 characters, so the caret ends at
  // 4 + 4 = 8.
  expect(await insert('היי דנה!', 4, 7, name)).toEqual(['היי {שם}!', 8, 8]);
  // 115 characters leave room for 5 of the tag's 7, so it is cut to fit the limit of 120.
  expect(await insert('א'.repeat(115), 115, 115)).toEqual([`${'א'.repeat(115)}{הודע`, 120, 120]);
  // The emoji takes two UTF-16 units, so 7 + 112 + 2 = 121, one too many. Cutting a single unit
  // would leave half an emoji; it goes as a whole, which leaves 119.
  expect(await insert(`${'א'.repeat(112)}🎉`, 0, 0)).toEqual([`{הודעה}${'א'.repeat(112)}`, 119, 119]);

  expect(restore!.disabled).toBe(false);
  act(() => restore!.click());
  expect([template, restore!.disabled]).toEqual([usual, true]);
  act(() => root.unmount());
  vi.useRealTimers();
  vi.unstubAllGlobals();
});
