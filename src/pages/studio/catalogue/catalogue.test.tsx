// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { toasts } from '@/core/kit/windows/toast';
import type { LiveClient } from '@/core/live/liveClient';
import type { StudioDoc } from '@/core/model/studio/studioDoc';
import { withoutDirectionMarks } from '@/core/model/text/textDirection';
import { defaultLook } from '@/core/model/widgets/lookStyles';
import { newWidget } from '@/core/model/widgets/newWidget';
import { sampleStage } from '@/overlay/editing/sampleLive';
import type { CatalogueDialogProps } from '../contract';
import { addFromCatalogue } from './addFromCatalogue';
import { CatalogueDialog } from './CatalogueDialog';
import { catalogueGroups } from './catalogueItems';

/**
 * The whole catalogue, with nothing hidden. Expected numbers are worked out from it, so a new
 * entry doesn't break the tests.
 */
const groups = catalogueGroups();
const items = groups.flatMap(group => group.items);

let root: Root;

beforeEach(() => {
  // Tells React that updates are made inside act; it warns without this.
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  document.body.innerHTML = '<main></main>';
  root = createRoot(document.body.firstElementChild!);
});
afterEach(async () => {
  // Unmounts before the globals are put back, as act still needs the flag.
  await act(async () => root.unmount());
  vi.unstubAllGlobals();
});

const client = sampleStage().client as LiveClient;
/**
 * The given props come last and replace the defaults. Calling it again draws into the same root,
 * so state such as the search would stay.
 */
const show = (props: Partial<CatalogueDialogProps> = {}) =>
  act(async () =>
    root.render(
      <CatalogueDialog
        {...{ client, theme: defaultLook, wheelSegments: [], counts: {} }}
        onAdd={() => {}}
        onClose={() => {}}
        {...props}
      />,
    ),
  );
/**
 * Texts carry invisible direction marks, which would make them differ from the plain strings of
 * the tests.
 */
const texts = (selector: string) =>
  Array.from(document.querySelectorAll(selector), each => withoutDirectionMarks(each.textContent!));
const categories = () => texts('.catalogue-categories button');
const names = () => texts('.catalogue-card h4');
/**
 * Compares the beginning only, since the count follows the name without a space.
 */
const choose = (name: string) =>
  act(async () =>
    Array.from(document.querySelectorAll<HTMLElement>('.catalogue-categories button'))
      .find(each => each.textContent!.startsWith(name))!
      .click(),
  );
const search = (query: string) =>
  act(async () => {
    const field = document.querySelector('input')!;
    // React puts its own value setter on the field to notice changes. Setting through the
    // prototype goes around it, so the input event that follows is seen as a real change and
    // onChange runs.
    Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')!.set!.call(field, query);
    field.dispatchEvent(new Event('input', { bubbles: true }));
  });

test('finds by kind and by words in any order, inside the chosen category', async () => {
  await show();
  expect(categories()).toEqual([
    `הכל${items.length}`,
    ...groups.map(({ name, items }) => name + items.length),
  ]);
  // Also shows that the cards held back by useDrawnCount have all come by the end of act.
  expect(names()).toHaveLength(items.length);
  await search('  GIFT ');
  expect(names()).toEqual(expect.arrayContaining(['תותח מתנות', 'גלריית מתנות']));
  // The words stand the other way round in the name, 'יעד לייקים'.
  await search('לייקים יעד');
  expect(names()).toContain('יעד לייקים');
  const found = names().length;
  // The query stays when the category changes: nothing matches in this one, and back at all of
  // them the same number is found again.
  await choose('משחקי מילים');
  expect([names(), texts('.empty strong')]).toEqual([[], ['לא נמצא רכיב']]);
  await choose('הכל');
  expect([names().length, categories()[0]]).toEqual([found, `הכל${items.length}`]);
});

test('the maker leaves out and marks entries by their keys, and kinds with all their presets', async () => {
  // One key is there twice, and the later mark wins: top-likes shows 'popular'. The chat's 'hot'
  // has no text and shows nothing. A mark belongs to the entry with exactly that key and isn't
  // passed on to presets of the kind.
  const badges = [
    { key: 'lastEvent', badge: 'new' },
    { key: 'top-likes', badge: 'new' },
    { key: 'top-likes', badge: 'popular' },
    { key: 'chat', badge: 'hot' },
  ];
  await show({ control: { hidden: ['goal', 'top-chat'], badges } });
  // 'goal' is a kind and takes its presets along, while 'top-chat' takes out one entry only.
  const left = items.filter(({ key, kind }) => kind !== 'goal' && key !== 'top-chat').length;
  expect([names().length, categories()[0]]).toEqual([left, `הכל${left}`]);
  // The category of goals has no items left, so its button is gone as well.
  expect(categories().some(name => /^יעדים\d/.test(name))).toBe(false);
  expect(texts('h4 .badge')).toEqual(['פופולרי']);
});

test('tells how many are there, of kinds alone', async () => {
  // Three give '×3', and one gives the text without a number. The two goals appear nowhere,
  // because presets don't show counts.
  await show({ counts: { chat: 3, text: 1, goal: 2 } });
  expect(texts('.catalogue-count')).toEqual(['כבר בקנבס ×3', 'כבר בקנבס']);
});

test('adds in front of all others, and says what', () => {
  let doc: StudioDoc = { widgets: [newWidget('chat')], theme: defaultLook };
  // Applies the change at once, as addFromCatalogue needs it to in order to know the id.
  const id = addFromCatalogue(change => {
    doc = change(doc);
  }, 'screen');
  // Widgets are kept from the back to the front, so the last one is in front.
  expect(doc.widgets.at(-1)).toMatchObject({ id, kind: 'screen' });
  expect(toasts.get().at(-1)!.text).toBe('מסך פעולות נוסף לקנבס');
});
