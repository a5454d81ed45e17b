import { createHash } from 'node:crypto';
import { type DeckButton, padSlots, slotsPerPage } from '@/core/model/deck/deck';
import { isBrokenButton } from '@/core/model/deck/deckButton';
import type { PadButton, PadView, SamePadView } from '@/core/model/deck/padView';
import { isImageFile } from '@/core/model/media/mediaNames';
import { currentLanguage } from '@/core/model/text/translate';
import { FileAnswer, type HostContext } from '../contract';
import { type DeckKey, isSame } from './deckKey';

interface Shown {
  view: PadView['view'];
  /** Another one for every other view. */
  mark: string;
  /** The addresses in the library of the pictures that phones may see. */
  pictures: ReadonlySet<string>;
}

/** The deck as phones see it. They ask every second and a half, so it is put together only after a change. */
export function showDeck({ data, services }: Pick<HostContext, 'data' | 'services'>, key: DeckKey) {
  let shown: Shown | null = null;
  const changed = () => {
    shown = null;
  };
  data.onChange(sections => {
    if (sections.has('deck') || sections.has('automations') || sections.has('vips')) changed();
  });
  services.when('media', media => media.onChange(changed));

  function look(): Shown {
    const { deck, automations, vips } = data.current;
    const files = services.find('media')?.list() ?? [];
    const known = new Set(files.map(({ url }) => url));
    const pictures = new Set<string>();

    function padButton(button: DeckButton): PadButton {
      const { id, label, icon, color } = button;
      const hasPicture = isImageFile(button.image) && known.has(button.image);
      if (hasPicture) pictures.add(button.image);
      return {
        id,
        label,
        icon,
        color,
        image: hasPicture ? pictureAddress(button.image, key) : '',
        broken: isBrokenButton(button, automations, vips, files),
      };
    }

    const view = {
      rows: deck.rows,
      pages: deck.pages.map(page => ({
        id: page.id,
        name: page.name,
        buttons: padSlots(page)
          .slice(0, slotsPerPage(deck.rows))
          .map(button => button && padButton(button)),
      })),
    };
    const mark = createHash('sha256').update(JSON.stringify(view)).digest('base64url').slice(0, 16);
    return { view, mark, pictures };
  }

  const current = (): Shown => {
    shown ??= look();
    return shown;
  };

  return {
    changed,

    /** `known` is the version that the phone has. */
    state(known: string | undefined): PadView | SamePadView {
      const { view, mark } = current();
      const { enabled } = data.current.deck;
      // Also while the connection is broken: a glance at the phone isn't to tell that the stream is over.
      const onAir = services.find('room')?.onAir === true;
      const lang = currentLanguage().code;
      const build = services.find('pages')?.build ?? '';
      const version = [mark, Number(enabled), Number(onAir), lang, build].join('.');
      return version === known ? { same: true } : { version, view, enabled, onAir, lang, build };
    },

    picture(file: string, signature = ''): FileAnswer | null {
      const url = `/media/${file}`;
      if (!isSame(signature, key.sign(url)) || !current().pictures.has(url)) return null;
      const answer = services.find('media')?.answer(url);
      // A file of the library never changes.
      const headers = { 'cache-control': 'private, max-age=31536000, immutable' };
      return answer ? new FileAnswer(answer.folder, answer.file, headers) : null;
    },
  };
}

const pictureAddress = (url: string, key: DeckKey): string =>
  `${url.replace('/media/', '/pad/picture/')}?s=${key.sign(url)}`;
