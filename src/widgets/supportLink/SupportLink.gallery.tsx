/*
 * Lays out support links for the gallery, one row per design. One set of scenes varies the
 * address, the texts, the size of the box and the direction; the other goes through the shared
 * `choices` at one size.
 */
import { designSizeOf } from '@/core/model/widgets/designBox';
import { choices, Row, Scene } from '@/gallery/Scene';

const designs = ['pill', 'card', 'neon', 'pop'];
/**
 * Covers a known service without and with the automatic icon, a long address, an emptied title and
 * an unknown address. The links are React keys below, so they have to stay distinct.
 */
const links = [
  { link: 'paypal.me/username' },
  { link: 'ko-fi.com/noa', icon: 'auto', note: 'כל תמיכה עוזרת לשידור ❤' },
  { link: 'www.buymeacoffee.com/maximilian.von.hohenberg', icon: 'auto', title: 'Support the stream' },
  { link: 'bit.co.il/noa', icon: 'none', title: '' },
  {
    link: 'https://example.com/tip',
    icon: 'gift',
    note: 'Every coffee keeps the lights on for another evening of games',
  },
];

/**
 * Asks for the box with nothing but the design set. `as const` keeps the result a pair instead of
 * a list of numbers.
 */
const usualSize = (design: string) => {
  const { w, h } = designSizeOf({ kind: 'supportLink', settings: { design } });
  return [w, h] as const;
};

/** Every design with addresses of several services, in the place that it gets in the studio and in a large one. */
export const Designs = () =>
  designs.map(design => (
    <Row key={design}>
      {links.map(settings => (
        <Scene
          key={settings.link}
          kind="supportLink"
          settings={{ design, ...settings }}
          size={usualSize(design)}
          px={1.5}
        />
      ))}
      <Scene kind="supportLink" settings={{ design, ...links[1] }} size={[252, 80]} px={1.5} />
      <Scene kind="supportLink" settings={{ design, ...links[1] }} size={[252, 80]} px={1.5} dir="ltr" />
      <Scene kind="supportLink" settings={{ design, ...links[1] }} size={[60, 80]} px={1.5} />
    </Row>
  ));

/** With what a streamer may choose for any widget. */
export const Chosen = () =>
  designs.map(design => (
    <Row key={design}>
      {Object.entries(choices).map(([name, settings]) => (
        <Scene key={name} kind="supportLink" settings={{ design, ...settings }} size={[252, 60]} px={1.5} />
      ))}
    </Row>
  ));
