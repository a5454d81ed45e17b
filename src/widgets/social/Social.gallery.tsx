/*
 * Renders the social widget once per look, as a row of scenes: single networks, a long address, an
 * account list in the older text form, a left-to-right page, odd box sizes and the shared choices.
 * A `look` in the page's query narrows the rows to the look with that id, and an id that no look
 * has leaves no rows.
 */
import { choices, Row, Scene } from '@/gallery/Scene';
import { socialPlatforms } from './platforms';
import { socialThemes } from './themes';

const asked = new URLSearchParams(location.search).get('look');
const looks = socialThemes().filter(({ id }) => !asked || id === asked);
const none = { tiktok: '', instagram: '', youtube: '' };

/** Each network alone, and accounts as streamers write them. */
export const Networks = () =>
  looks.map(({ id: theme }) => (
    <Row key={theme}>
      {socialPlatforms().map(({ key }) => (
        <Scene key={key} kind="social" settings={{ theme, ...none, [key]: '@noa_live' }} />
      ))}
      <Scene
        kind="social"
        settings={{ theme, ...none, website: 'www.noa-and-friends-official-shop.example.com/new' }}
      />
      <Scene kind="social" settings={{ theme, ...none, items: 'הקבוצה שלנו: נועה והחברים' }} />
      <Scene kind="social" dir="ltr" settings={{ theme, seconds: 3 }} />
      <Scene kind="social" size={[60, 40]} settings={{ theme, seconds: 2 }} />
      <Scene kind="social" size={[340, 90]} settings={{ theme }} />
      {Object.entries(choices).map(([name, settings]) => (
        <Scene key={name} kind="social" settings={{ theme, ...settings }} />
      ))}
    </Row>
  ));
