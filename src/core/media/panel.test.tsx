// @vitest-environment happy-dom
import { act, type ReactNode, useState } from 'react';
import { createRoot } from 'react-dom/client';
import { expect, it, onTestFinished, vi } from 'vitest';
import { ConfirmHost } from '../kit/windows/ConfirmHost';
import { Dialog } from '../kit/windows/Dialog';
import { Toaster } from '../kit/windows/Toaster';
import { toasts } from '../kit/windows/toast';
import { withoutDirectionMarks } from '../model/text/textDirection';
import { MediaField, type MediaFieldProps } from './MediaField';
import { MediaLibraryPanel } from './MediaLibraryPanel';
import { accept, fakeLibrary, mediaFile } from './testing/fakeLibrary';

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

/**
 * Toaster and ConfirmHost are drawn beside the content, because messages and questions appear
 * there and not in the component that causes them. Toasts and localStorage outlive a root, so they
 * are emptied for the next test.
 */
async function show(content: ReactNode) {
  // The root has to hang in the document: the helpers below search all of it, and focus works only
  // there.
  const root = createRoot(document.body.appendChild(document.createElement('main')));
  onTestFinished(async () => {
    await act(async () => root.unmount());
    document.body.replaceChildren();
    toasts.set([]);
    localStorage.clear();
  });
  await act(async () =>
    root.render(
      <>
        {content}
        <Toaster />
        <ConfirmHost />
      </>,
    ),
  );
}

const all = (selector: string) => Array.from(document.querySelectorAll<HTMLElement>(selector));
/** By its spoken name or its text, without the number at its end. */
const named = (name: string) => {
  // The last match wins, so a button in a dialog that was opened later is found before one of the
  // same name behind it. Only digits at the very end are dropped: "VIP2" is found as "VIP", while
  // a name ending in "(2)" has to be given in full.
  const found = all('button, input, select').findLast(
    each => each.getAttribute('aria-label') === name || each.textContent?.replace(/\d+$/, '').trim() === name,
  );
  if (!found) throw new Error(`There is no "${name}"`);
  return found;
};
const press = (name: string) => act(async () => named(name).click());
const fill = (name: string, value: string) =>
  act(async () => {
    const input = named(name) as HTMLInputElement;
    // React watches `value` on the element itself and ignores an event whose value it has already
    // seen. The setter of the prototype goes past that, so the change counts as typed. Taking the
    // prototype from the element makes this work for a select, too.
    Object.getOwnPropertyDescriptor(Object.getPrototypeOf(input), 'value')!.set!.call(input, value);
    input.dispatchEvent(new Event(input.matches('select') ? 'change' : 'input', { bubbles: true }));
  });
const key = (target: Element, name: string) =>
  act(async () => {
    target.dispatchEvent(new KeyboardEvent('keydown', { key: name, bubbles: true, cancelable: true }));
  });
const drag = (target: Element, type: string, ...files: File[]) =>
  act(async () => {
    // A plain object is enough: isFileDrag looks for "Files" in `types`, and droppedFiles reads
    // `files` with Array.from.
    const dataTransfer = { types: ['Files'], files };
    target.dispatchEvent(
      Object.assign(new Event(type, { bubbles: true, cancelable: true }), { dataTransfer }),
    );
  });
const tiles = () => all('.ml-tile-name').map(tile => tile.textContent);
/**
 * Names inside messages are wrapped in invisible direction marks, which would make a comparison
 * with plain text fail.
 */
const told = () => toasts.get().map(({ text }) => withoutDirectionMarks(text));

/**
 * The numbers in `modified` set the order from newest to oldest: dance 2.mp4, dance.mp4, Café.png,
 * bell.mp3. The size given to Café.png puts it first when sorting by size.
 */
const files = [
  mediaFile('dance.mp4', { folder: 'VIP', modified: 3, usedBy: ['Noa'] }),
  mediaFile('Café.png', { folder: 'VIP', modified: 2, size: 9_000_000 }),
  mediaFile('dance 2.mp4', { modified: 4 }),
  mediaFile('bell.mp3', { folder: 'Sounds', modified: 1 }),
];

it('finds files by name, folder, kind and use, and says where else there are any', async () => {
  await fakeLibrary(files);
  await show(<MediaLibraryPanel mode="manage" accept="any" />);
  expect(tiles()).toEqual(['dance 2.mp4', 'dance.mp4', 'Café.png', 'bell.mp3']);
  // Upper case, a leading blank and an accent stored as a character of its own must all still find
  // "Café.png".
  await fill('חיפוש קובץ', ' CAFÉ'.normalize('NFD'));
  expect(tiles()).toEqual(['Café.png']);
  // No file is called "vip"; both are found by their folder.
  await fill('חיפוש קובץ', 'vip');
  await fill('מיון', 'size');
  expect(tiles()).toEqual(['Café.png', 'dance.mp4']);
  await fill('סינון לפי שימוש', 'used');
  expect(tiles()).toEqual(['dance.mp4']);

  await fill('סינון לפי שימוש', 'all');
  // Sounds holds only bell.mp3, so searching "dance" there finds nothing. The button counts the
  // two matches of all folders, and pressing it leaves the folder but keeps the search.
  await press('Sounds');
  await fill('חיפוש קובץ', 'dance');
  expect(tiles()).toEqual([]);
  await press('חפש בכל התיקיות (2)');
  expect(tiles()).toHaveLength(2);
});

// The selection outlasts a change of folder: one file is picked in VIP, one in Sounds, and both
// are deleted together.
it('deletes what was selected in any folder, after saying what is in use', async () => {
  const host = await fakeLibrary(files);
  await show(<MediaLibraryPanel mode="manage" accept="any" />);
  await press('VIP');
  await press('בחר: dance.mp4');
  await press('Sounds');
  await press('בחר: bell.mp3');
  await press('מחק');
  const question = all('[role="dialog"]')[0]!;
  // Only dance.mp4 is in use, and the question names who uses it.
  expect(question.textContent).toContain('Noa');
  await press('ביטול');
  // Cancelling deletes nothing and keeps the selection, so the same button can be pressed again
  // right away.
  expect(host.files).toHaveLength(4);

  await press('מחק');
  await press('מחק 2 קבצים');
  expect(host.files.map(({ name }) => name)).toEqual(['Café.png', 'dance 2.mp4']);
  expect(told()).toEqual(['2 קבצים נמחקו']);
  // The folder went with its last file.
  expect(tiles()).toEqual(['dance 2.mp4', 'Café.png']);
});

it('renames, moves and deletes one file by its details', async () => {
  const host = await fakeLibrary(files);
  await show(<MediaLibraryPanel mode="manage" accept="any" />);
  const tile = all('[data-file="dance.mp4"]')[0]!;
  // A double click, as files are opened elsewhere.
  for (const detail of [1, 2])
    await act(async () => tile.dispatchEvent(new MouseEvent('click', { bubbles: true, detail })));
  // Looked up anew at each call, since the details are closed and gone at the end.
  const details = () => all('.media-details')[0]!;
  const name = details().querySelector('input')!;
  // Types into the name field and ends with a key: Escape brings the old name back, Enter saves.
  const type = async (text: string, end: string) => {
    await act(async () => {
      name.focus();
      Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')!.set!.call(name, text);
      name.dispatchEvent(new Event('input', { bubbles: true }));
    });
    await key(name, end);
  };
  await type('other', 'Escape');
  expect(name.value).toBe('dance.mp4');
  await type(' entrance ', 'Enter');
  expect(host.files[0]).toMatchObject({ name: 'entrance' });
  // One request in all: Escape has sent nothing, and Enter has sent the trimmed name once.
  expect(host.requests.filter(request => request.startsWith('PATCH'))).toHaveLength(1);

  // The option that stands for a new folder has a slash in its value. It can't clash with a real
  // folder, whose name loses its slashes: "a/b" becomes "ab".
  await fill('תיקייה', '/new');
  await fill('שם התיקייה', 'a/b');
  await key(named('שם התיקייה'), 'Enter');
  expect(host.files[0]).toMatchObject({ folder: 'ab' });

  // Renaming changed only `name`; the host still knows the file as dance.mp4.
  host.refuses = ['dance.mp4'];
  await act(async () => details().querySelector<HTMLElement>('.btn-danger')!.click());
  await act(async () => all('.btn-danger-solid')[0]!.click());
  // The details close although the host refuses. The file then returns with the next list, under
  // its new name.
  expect(all('.media-details')).toEqual([]);
  expect(told()).toEqual(['השם נשמר', 'הועבר לתיקייה "ab"', 'המחיקה נכשלה. נסה שוב.']);
  expect(tiles()).toContain('entrance');
});

/**
 * Keeps the value as a form would. `props.value` is only the start: the state is passed after the
 * spread and therefore wins.
 */
function Setting({ onError = () => {}, ...props }: Partial<MediaFieldProps>) {
  const [value, setValue] = useState(props.value ?? '');
  return (
    <>
      <output>{value}</output>
      <MediaField
        accept="visual"
        label="Clip"
        onError={onError}
        {...props}
        value={value}
        onChange={setValue}
      />
    </>
  );
}
const value = () => all('output')[0]!.textContent;

it('opens the picker at the chosen file, and Escape closes nothing but the picker', async () => {
  await fakeLibrary(files);
  const onClose = vi.fn();
  await show(
    <Dialog title="Step" onClose={onClose}>
      <Setting value="/media/dance.mp4" />
    </Dialog>,
  );
  await press('החלף');
  // The picker starts in VIP, the folder of the chosen file, so the files of other folders aren't
  // listed.
  expect(tiles()).toEqual(['dance.mp4', 'Café.png']);
  expect(all('[aria-pressed="true"][data-file]').map(tile => tile.dataset.file)).toEqual(['dance.mp4']);
  await key(document.activeElement!, 'Escape');
  // The dialog around the field is the one that remains; its onClose must not hear of the key.
  expect(all('[role="dialog"]')).toHaveLength(1);
  expect(onClose).not.toHaveBeenCalled();

  await press('החלף');
  await act(async () => all('[data-file="Café.png"]')[0]!.click());
  // A click on a file both sets the value and closes the picker.
  expect([value(), all('[role="dialog"]').length]).toEqual(['/media/Café.png', 1]);
  await press('הסר');
  expect(value()).toBe('');
});

/** As most forms are written: each change is made from what the form showed when it was drawn. */
function Entry() {
  // The spread copies the entry of one render, so an onChange kept from an earlier render would
  // write back old values.
  const [entry, setEntry] = useState({ name: '', clip: '' });
  return (
    <>
      <output>{JSON.stringify(entry)}</output>
      <input
        aria-label="Name"
        value={entry.name}
        onChange={e => setEntry({ ...entry, name: e.target.value })}
      />
      <MediaField
        accept="visual"
        label="Clip"
        error="No clip"
        onError={() => {}}
        value={entry.clip}
        onChange={clip => setEntry({ ...entry, clip })}
      />
    </>
  );
}

it('takes a file that ends its upload after the picker was closed, and keeps what was typed since', async () => {
  const host = await fakeLibrary(files);
  await show(<Entry />);
  expect(all('[role="alert"]').map(line => line.textContent)).toEqual(['No clip']);
  await press('בחר');
  await drag(all('.ml')[0]!, 'drop', new File(['x'], 'new.png'));
  // The upload is still running when the picker closes, so the field has to outlast it as the
  // receiver.
  await key(document.activeElement!, 'Escape');
  expect(all('.ml')).toEqual([]);
  await fill('Name', 'Noa');
  await act(async () => accept(host, host.uploads[0]!));
  // With the onChange from the time of the drop, `name` would be empty again. It has to be the one
  // of the latest render.
  expect([JSON.parse(value()!), told()]).toEqual([{ name: 'Noa', clip: '/media/new.png' }, []]);
});

it('uploads the first of the files dropped on it, and keeps its value when that fails', async () => {
  const host = await fakeLibrary(files);
  const onError = vi.fn();
  await show(<Setting onError={onError} value="/media/dance.mp4" defaultFolder="VIP" />);
  const [box] = all('.media-field');
  // The first file is of the wrong kind. It is reported, and b.png isn't taken in its place.
  await drag(box!, 'drop', new File(['x'], 'bell.mp3'), new File(['x'], 'b.png'));
  expect(onError.mock.calls).toEqual([['bell.mp3: כאן אפשר להעלות רק סרטונים ותמונות']]);
  await drag(box!, 'drop', new File(['x'], 'a.png'), new File(['x'], 'b.png'));
  // A single upload: the refused sound never reached the host, and of the two pictures only the
  // first was sent, to the default folder.
  expect(host.uploads.map(({ name, folder }) => [name, folder])).toEqual([['a.png', 'VIP']]);
  await act(async () => host.uploads[0]!.answer());
  // The failed upload is the second error, after the refused sound. The old value stands until a
  // new file has really arrived.
  expect([value(), onError.mock.calls.length]).toEqual(['/media/dance.mp4', 2]);
  await drag(box!, 'drop', new File(['x'], 'a.png'));
  await act(async () => accept(host, host.uploads[1]!));
  expect(value()).toBe('/media/a.png');
});

// A name comes from the list of missing files if it is there, otherwise from the decoded end of
// the address. Addresses outside the library never count as missing.
it.each([
  ['/media/gone.mp4', 'gone.mp4', true],
  ['/media/k2v9.webm', 'Fireworks.webm', true],
  ['https://example.com/a%20b.mp4', 'a b.mp4', false],
  ['https://example.com/odd', 'odd', false],
])('%s is called %s, and is missing: %s', async (url, name, missing) => {
  await fakeLibrary(files, { '/media/k2v9.webm': 'Fireworks.webm' });
  await show(<Setting value={url} />);
  expect(all('.media-field-text strong')[0]!.textContent).toBe(name);
  expect(all('.media-field')[0]!.dataset.state === 'missing').toBe(missing);
  // The thumbnail can't be pressed for a missing file, as there is nothing to play.
  expect((all('.media-field-thumb')[0] as HTMLButtonElement).disabled).toBe(missing);
});
