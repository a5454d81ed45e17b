/*
 * Lays out sample announcements for looking at by eye. `Looks` crosses each look with the four
 * layouts and the five messages, which makes 20 scenes per look, and `Chosen` tries settings and
 * sizes on each look. Both go through the same list of looks, which the address can narrow to one.
 */
import { hardPeople } from '@/gallery/people';
import { choices, Row, Scene } from '@/gallery/Scene';
import { announceThemes } from './themes';

const asked = new URLSearchParams(location.search).get('look');
/**
 * With ?look=glass only that look remains; without the parameter all do, and an unknown id leaves
 * none.
 */
const looks = announceThemes().filter(({ id }) => !asked || id === asked);

/**
 * Cases that strain the layout: a short line, figures with markup and a joined emoji, a long text
 * with a QR code, Latin only, and emoji only.
 */
const messages: Record<string, string>[] = [
  { m1: 'ברוכים הבאים לשידור! תעשו לייק ❤️', m1icon: '👋' },
  { m1: '[b]{top_gifter}[/b] מוביל/ה את השידור עם {likes} לייקים', m1qr: '@noa_live', m1icon: '🇮🇱👨‍👩‍👧' },
  {
    m1: 'כותבים !discord בצ׳אט ומצטרפים לקהילה שלנו: שם מדברים, משחקים יחד, ומקבלים עדכון על כל שידור חדש. [color=#ff3d6e]כולם מוזמנים[/color], גם מי שהגיע היום בפעם הראשונה ורק רוצה לראות איך זה נראה מבפנים. נתראה שם מיד אחרי השידור הזה, בערך ב-21:00!',
    m1qr: 'discord.example/invite',
  },
  { m1: 'Follow @noa_live for the next stream' },
  { m1: '🔥🔥🔥' },
];
const layouts = ['banner', 'lowerThird', 'toast', 'ticker'];
/** Without those of a new widget. */
const alone = { m2: '', m3: '' };
const topGifters = [{ user: hardPeople[0]!, coins: 12_000 }];

export const Looks = () =>
  looks.flatMap(({ id: theme }) =>
    layouts.map(layout => (
      <Row key={theme + layout}>
        {messages.map((message, index) => (
          <Scene
            key={index}
            kind="announcements"
            settings={{ theme, layout, ...alone, ...message }}
            stats={{ topGifters, likes: 184_000 }}
          />
        ))}
      </Row>
    )),
  );

/**
 * The last scene sets no message, so it leaves out `alone` too.
 */
export const Chosen = () =>
  looks.map(({ id: theme }) => (
    <Row key={theme}>
      {Object.entries(choices).map(([name, settings]) => (
        <Scene key={name} kind="announcements" settings={{ theme, ...alone, ...messages[0], ...settings }} />
      ))}
      <Scene kind="announcements" size={[90, 60]} settings={{ theme, ...alone, ...messages[1] }} />
      <Scene kind="announcements" size={[350, 24]} settings={{ theme, ...alone, ...messages[2] }} />
      <Scene kind="announcements" settings={{ theme, size: 180, seconds: 4 }} />
    </Row>
  ));
