/*
 * Tells the holder how to pass the bomb on, to anybody or to a named viewer. The gift offer joins
 * in when escapeCoins is above 0, and the part about likes follows it when they shorten the fuse.
 */
import { translateRich } from '@/core/language/translator';
import { translate } from '@/core/model/text/translate';
import { ChatHint } from '@/overlay/party/ChatHint';
import { ChatKey } from '@/overlay/party/ChatKey';
import { type PotatoState, shownPass } from '../rules';

/** How to get rid of the bomb. */
export function PotatoHint({ state: { escapeCoins, setup, ...state } }: { state: PotatoState }) {
  // One text for both keys, so the bare command and the one with a name agree.
  const pass = shownPass(state.pass);
  return (
    <ChatHint>
      {translateRich(
        'מי שמחזיק כותב {0} או {1}',
        <ChatKey>{pass}</ChatKey>,
        <ChatKey>{translate('{0} @שם', pass)}</ChatKey>,
      )}
      {escapeCoins > 0 && offers(setup.likeBurnMs > 0)}
    </ChatHint>
  );
}

/** Gifts, and likes if they do anything. */
const offers = (withLikes: boolean): string =>
  translate('· מתנה = בריחה · לייקים מקצרים את הפתיל')
    .split(' · ')
    .slice(0, withLikes ? 2 : 1)
    .join(' · ');
