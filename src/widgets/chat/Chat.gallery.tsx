/*
 * Shows the chat widget in the gallery with people and texts that are hard to lay out. Each
 * exported scene renders every chosen look under one kind of strain: different shapes, gifts with
 * a pinned message, tight places, or general widget settings. They share the same chat, so
 * differences between them come from settings and size.
 */
import type { ChatLine } from '@/core/model/live/stats';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { giftOf } from '@/gallery/happenings';
import { hardPeople } from '@/gallery/people';
import { choices, Row, Scene, type SceneProps } from '@/gallery/Scene';
import { chatThemes } from './themes';

/** `&look=neon` shows one look alone. */
const asked = new URLSearchParams(location.search).get('look');
/**
 * Without the parameter, or with an empty one, all looks remain; an unknown id leaves none.
 */
const looks = chatThemes().filter(({ id }) => !asked || id === asked);

/**
 * Mixes directions, emoji, a mention, a long address without a blank and a very short word, each
 * of which wraps differently.
 */
const texts = [
  'שלום לכולם!',
  'Hello from Berlin, this is the best stream that I have seen all week, greetings to everybody!',
  'مساء الخير يا جماعة',
  '🔥🔥🔥',
  '@noa_live תודה על הגלגל !spin',
  'https://www.example.com/a-very-long-address-without-a-single-blank-in-it',
  'מישהו יודע מתי מתחיל הקרב? אני מחכה כבר חצי שעה ועוד לא ראיתי כלום 😅',
  'ok',
];
/**
 * Matched to people by position. Empty entries show a plain viewer, and the third combines several
 * roles.
 */
const roles = [
  { moderator: true, teamLevel: 31 },
  { follower: true },
  { subscriber: true, moderator: true, teamLevel: 8 },
  {},
  { subscriber: true },
  { teamLevel: 12 },
  {},
  { follower: true },
];
/**
 * Ids count up to -1: with eight people they run from -8. Every person needs a text at the same
 * position.
 */
const chat: ChatLine[] = hardPeople.map((user, index) => ({
  id: index - hardPeople.length,
  user: { ...user, ...roles[index] },
  text: texts[index]!,
}));
const topGifters = [{ user: hardPeople[2]!, coins: 900 }];

interface ChatProps extends Partial<SceneProps> {
  settings: WidgetSettings;
}

/**
 * The props come last, so that a scene can replace the stats or messages given here.
 */
const Chat = (props: ChatProps) => (
  <Scene kind="chat" px={1.5} stats={{ chat, topGifters }} messages={[]} {...props} />
);

/**
 * The low, wide place; `upright` is narrower and nearly twice as high, which is why its scenes ask
 * for 12 lines.
 */
const placed = { size: [216, 115], orientation: 'portrait' } as const;
const upright = { size: [154, 216], orientation: 'landscape' } as const;

/** Every look, in the place of a new widget and in an upright one. */
export const Looks = () =>
  looks.map(({ id }) => (
    <Row key={id}>
      <Chat settings={{ design: id }} {...placed} />
      <Chat settings={{ design: id, lines: 12 }} {...upright} />
      <Chat settings={{ design: id, lines: 12 }} {...upright} dir="ltr" />
      <Chat settings={{ design: id, badges: true, showAvatars: false }} {...upright} />
    </Row>
  ));

const gifts = [giftOf(hardPeople[5]!, 12, 44), giftOf(hardPeople[1]!, 12, 1)];
/**
 * Holds bold markup and a `{followers}` token, so both are seen in a pinned message. `Tight` also
 * repeats its text three times to overfill the place.
 */
const pin = {
  text: 'חוקי הצ׳אט: [b]מכבדים[/b] את כולם, {followers} עוקבים כבר כאן',
  user: { name: 'Maximilian' },
  until: 4e12,
};

/** With great gifts and a pinned message. */
export const Gifts = () => (
  <Row>
    {looks.map(({ id }) => (
      <Chat
        key={id}
        settings={{ design: id }}
        size={[216, 200]}
        messages={gifts}
        games={{ feeds: { chatPin: { pin } } }}
      />
    ))}
  </Row>
);

/** Long messages in letters as large as they get, and the narrowest places. */
export const Tight = () =>
  looks.map(({ id }) => (
    <Row key={id}>
      <Chat settings={{ design: id, size: 24 }} {...placed} stats={{ chat: chat.slice(0, 2) }} />
      <Chat settings={{ design: id, size: 24 }} {...placed} stats={{ chat: chat.slice(0, 7) }} />
      <Chat settings={{ design: id }} size={[60, 115]} />
      <Chat settings={{ design: id }} size={[216, 30]} />
      <Chat settings={{ design: id, pinned: `${pin.text} ${pin.text} ${pin.text}` }} {...placed} />
      <Chat settings={{ design: id }} size={[90, 70]} games={{ feeds: { chatPin: { pin } } }} />
    </Row>
  ));

/** With what a streamer may choose for any widget. */
export const Chosen = () =>
  looks.map(({ id }) => (
    <Row key={id}>
      {Object.entries(choices).map(([name, settings]) => (
        <Chat key={name} settings={{ design: id, ...settings }} {...placed} />
      ))}
    </Row>
  ));
