/*
 * Scenes for the gallery that draw the actions slider with made-up rules. `Slider` wraps `Scene`
 * with defaults, and the two exports go through `sliderLayouts` with one row for each layout, so a
 * layout added there appears in both.
 */
import type { ShownRule } from '@/core/model/data/overlayData';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { choices, Row, Scene, type SceneProps } from '@/gallery/Scene';
import { sliderLayouts } from './rules';

/**
 * Sets just five fields, and the cast covers the rest of the type. The index serves as the id,
 * which keeps ids distinct.
 */
const rule = (trigger: string, value: string, name: string, index: number): ShownRule =>
  ({ id: `${index}`, enabled: true, trigger, value, name }) as ShownRule;

/**
 * Mixes short and long texts, an empty name, emoji, and scripts of both directions, to show how a
 * layout copes with each.
 */
const rules = [
  ['gift_named', 'Rose', 'ריקוד'],
  ['gift_min', '100', 'הסטרימר שר את השיר שאתם בוחרים, עד הסוף'],
  ['gift_named', 'Finger Heart', 'Ten push-ups right here in front of the camera'],
  ['gift_named', 'No Such Gift With A Very Long Name', ''],
  ['gift_named', 'Lion', '🔥🔥🔥'],
  ['gift_named', 'Money Gun', 'شخصي سؤال'],
  ['gift_named', 'Perfume', 'משקפיים'],
  ['gift_min', '5000', 'שואגים ביחד'],
].map(([trigger, value, name], index) => rule(trigger!, value!, name!, index));

interface SliderProps extends Partial<SceneProps> {
  settings: WidgetSettings;
  count?: number;
}

/**
 * `scene` is spread last, so a caller's `px` or `stage` replaces the default. A `count` of 1
 * leaves the first rule only.
 */
const Slider = ({ count = rules.length, ...scene }: SliderProps) => (
  <Scene kind="actionsSlider" px={1.5} stage={{ automations: rules.slice(0, count) }} {...scene} />
);

/** Every layout with many rules, with one, from left to right and in the place of a new widget. */
export const Layouts = () =>
  sliderLayouts.map(layout => (
    <Row key={layout}>
      <Slider settings={{ layout }} />
      <Slider settings={{ layout, title: '' }} count={1} />
      <Slider settings={{ layout, title: 'What every gift does on this stream' }} dir="ltr" />
      <Slider settings={{ layout }} size={[122, 141]} />
    </Row>
  ));

/** With what a streamer may choose for any widget. */
export const Chosen = () =>
  sliderLayouts.map(layout => (
    <Row key={layout}>
      {Object.entries(choices).map(([name, settings]) => (
        <Slider key={name} settings={{ layout, ...settings }} count={4} />
      ))}
    </Row>
  ));
