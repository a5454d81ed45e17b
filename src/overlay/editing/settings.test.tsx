// @vitest-environment happy-dom
import { readFileSync } from 'node:fs';
import { act, useState } from 'react';
import { expect, it, onTestFinished, vi } from 'vitest';
import { SearchContext } from '@/core/kit/search/search';
import { stringOr } from '@/core/model/text/format';
import { feedFields } from './feedFields';
import { ResetAllButton } from './ResetAllButton';
import { SettingsSearch } from './SettingsSearch';
import { SettingsSection } from './SettingsSection';
import { settingFields } from './settingFields';
import { resetOf } from './settingsReset';
import { hostPanel } from './testing/hostPanel';

// For `bell`, Sound stays because of one toggle and loses Ticking, while "Bells and whistles"
// matches by its title and so keeps Rays, which does not match itself. Look stays only as the
// section around it. The empty query leaves everything folded, so only the outer titles show.
it.each([
  ['', ['Sound', 'Look', 'Time']],
  ['bell', ['Sound', 'Bell', 'Look', 'Bells and whistles', 'Rays']],
  ['sound', ['Sound', 'Ticking', 'Bell']],
  ['nothing', []],
])('finds "%s" in folded sections, and all of a section by its title', async (query, expected) => {
  // Sections only mark themselves with data attributes; the stylesheet hides them. It has to be in
  // the document for `getComputedStyle` to see that. The path is relative, so the tests must run
  // from the project's root.
  const style = document.head.appendChild(document.createElement('style'));
  style.textContent = readFileSync('src/overlay/editing/search.css', 'utf8');
  onTestFinished(() => style.remove());
  const panel = await hostPanel(({ widget, setSetting }) => {
    const { toggle } = settingFields(widget, setSetting);
    return (
      <SearchContext value={query}>
        <SettingsSection title="Sound">
          {toggle('tick', 'Ticking')}
          {toggle('bell', 'Bell')}
        </SettingsSection>
        <SettingsSection title="Look">
          {toggle('frame', 'Frame')}
          <SettingsSection title="Bells and whistles">{toggle('rays', 'Rays')}</SettingsSection>
        </SettingsSection>
        <SettingsSection title="Time">{toggle('hours', 'Hours')}</SettingsSection>
      </SearchContext>
    );
  });
  const shown = Array.from(panel.page.querySelectorAll('summary, strong')).filter(each => !isGone(each));
  expect(shown.map(each => each.textContent)).toEqual(expected);
});

/**
 * Climbs from section to section, since a closed or hidden one hides all that is nested in it. A
 * `summary` stays visible in its own closed section, but not in a closed one further out: the
 * climb goes on from the section's parent, which is no `summary`. So with no query "Bells and
 * whistles" is gone, because Look is closed.
 */
function isGone(element: Element): boolean {
  const section = element.closest('details');
  if (!section) return false;
  const folded = !section.open && element.tagName !== 'SUMMARY';
  return folded || getComputedStyle(section).display === 'none' || isGone(section.parentElement!);
}

// Of the four keys two count as changed. `size` equals its default, and the empty `align` counts
// as not set, though its default is `start`. `frame` differs, and `font` has a value but no
// default, so it is emptied.
it('puts changed settings back to the design’s', async () => {
  const panel = await hostPanel(
    props => {
      const defaults = { size: 100, align: 'start', frame: true };
      const reset = resetOf(props, ['size', 'align', 'frame', 'font'], defaults);
      return (
        <>
          <SettingsSection open title="Look" reset={reset}>
            <i />
          </SettingsSection>
          <ResetAllButton reset={{ ...reset, blank: true }} />
        </>
      );
    },
    'text',
    { size: 100, align: '', frame: false, font: 'bebas' },
  );
  await panel.press('איפוס לעיצוב (2 שונו)');
  expect(panel.writes).toEqual(['frame=true', 'font=']);
  // Both buttons go, the blank one too: what is left is either equal to its default or empty.
  expect(panel.page.querySelector('button')).toBeNull();
});

// With `blank` the defaults only decide what has changed: `size` is 80 instead of 50 but is
// written as empty, not as 50. `frame` has no default here, and its `false` still counts as a
// stored value.
it('empties settings whose defaults the widget knows itself', async () => {
  const panel = await hostPanel(
    props => <ResetAllButton reset={{ ...resetOf(props, ['size', 'frame'], { size: 50 }), blank: true }} />,
    'text',
    { size: 80, frame: false },
  );
  await panel.press('הכול לברירת המחדל של העיצוב');
  // The host panel offers no `setSettings`, so the reset falls back to one write for each key, in
  // the order of the keys.
  expect(panel.writes).toEqual(['size=', 'frame=']);
});

/**
 * Keeps the query as a panel would, so that a cleared field really shows as empty. It begins
 * filled to give the first Escape something to clear.
 */
function Search() {
  const [query, setQuery] = useState('glow');
  return <SettingsSearch value={query} onChange={setQuery} />;
}

it('has the search key for itself, unless a dialog lies over it', async () => {
  const elsewhere = vi.fn();
  // Listens before the search is mounted: a bubbling listener that the search added to the window
  // later would run after this one and could not keep the key from it.
  window.addEventListener('keydown', elsewhere);
  const panel = await hostPanel(() => <Search />);
  const field = panel.find('חיפוש הגדרה')!;
  const type = (from: Element, key: string, more = {}) =>
    act(async () => {
      from.dispatchEvent(
        new KeyboardEvent('keydown', { key, bubbles: true, cancelable: true, ctrlKey: true, ...more }),
      );
    });

  // On a Hebrew layout the K key types this letter, so the shortcut has to go by `code` as well.
  await type(document.body, 'ל', { code: 'KeyK' });
  expect(document.activeElement).toBe(field);
  expect(elsewhere).not.toHaveBeenCalled();

  // The first Escape empties the field and goes no further; with nothing left to clear, the second
  // passes on to whoever else listens.
  await type(field, 'Escape');
  expect(field.value).toBe('');
  expect(elsewhere).not.toHaveBeenCalled();
  await type(field, 'Escape');
  expect(elsewhere).toHaveBeenCalledOnce();

  const dialog = document.body.appendChild(document.createElement('div'));
  dialog.setAttribute('aria-modal', 'true');
  // The second call comes on top of the one from Escape: under a modal dialog the search leaves
  // its key alone.
  await type(dialog, 'k');
  expect(elsewhere).toHaveBeenCalledTimes(2);
  dialog.remove();
  window.removeEventListener('keydown', elsewhere);
});

it('shows what is stored as far as it is usable, and writes drags apart from choices', async () => {
  const panel = await hostPanel(
    ({ widget, setSetting }) => {
      // Both read the same widget and differ in how they take an empty text: the usual fields show
      // the fallback, while those given `stringOr` keep it empty.
      const usual = feedFields(widget, setSetting);
      const emptied = settingFields(widget, setSetting, stringOr);
      const range = { fallback: 5, min: 1, max: 10 };
      return (
        <>
          {usual.toggle('bad', 'on')}
          {usual.toggle('bad', 'off', { fallback: false })}
          {usual.slider('large', 'large', { ...range, show: value => `${value}s` })}
          {usual.slider('empty', 'size', range)}
          {usual.number('bad', 'count', range)}
          {usual.text('empty', 'usual text', { fallback: 'Top' })}
          {emptied.text('empty', 'emptied text', { fallback: 'Top' })}
          {usual.area('text', 'lines')}
          {usual.seg('empty', 'side', {
            options: [
              ['l', 'Left'],
              ['r', 'Right'],
            ],
            fallback: 'r',
          })}
          {usual.seg('large', 'rows', {
            options: [
              [3, 'Three'],
              [300, 'Many'],
            ],
            fallback: 3,
          })}
          {usual.select('bad', 'list', {
            options: [
              ['a', 'A'],
              ['b', 'B'],
            ],
            fallback: 'b',
          })}
          {usual.color('color', 'tint', { fallback: '#ff0000' })}
        </>
      );
    },
    'text',
    { bad: 'x', large: '300', empty: '', text: 'a\nb' },
  );
  // Read before anything is written, because several fields share the keys `bad`, `empty` and
  // `large`, and a write to one would change the others.
  const values = ['list', 'size', 'count', 'usual text', 'emptied text', 'lines', 'tint'].map(
    name => panel.find(name)!.value,
  );
  expect(values).toEqual(['b', '5', '5', 'Top', '', 'a\nb', '#ff0000']);
  // A toggle without a fallback counts as on when its stored value is unusable.
  expect(['on', 'off'].map(name => panel.find(name)!.getAttribute('aria-checked'))).toEqual([
    'true',
    'false',
  ]);
  // Beyond the slider's end the widget still has the stored value, and the panel says so.
  expect(panel.page.querySelector('output')!.textContent).toBe('300s');
  expect(panel.find('Right')!.getAttribute('aria-pressed')).toBe('true');

  // The stored `'300'` is text and the option a number; they still have to match.
  expect(panel.find('Many')!.getAttribute('aria-pressed')).toBe('true');

  await panel.press('off');
  await panel.press('Left');
  await panel.fill('large', 7);
  await panel.fill('lines', 'c');
  await panel.fill('tint', '#00ff00');
  await panel.press('כמו בעיצוב');
  // Sliders, text areas and colours write with the asterisk of a drag, toggles and choices
  // without. `fill` also leaves the field, which adds no second write. Going back to the design's
  // colour is a choice and stores an empty value.
  expect(panel.writes).toEqual(['bad=true', 'empty=l', 'large=7*', 'text=c*', 'color=#00ff00*', 'color=']);
  expect(panel.find('כמו בעיצוב')).toBeNull();
});
