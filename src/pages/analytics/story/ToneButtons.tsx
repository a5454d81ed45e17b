/*
 * Offers the hues of storyHues as tiles, each painted in the base colour of the current background
 * turned by that hue. The picked hue is stored under the current theme, so switching backgrounds
 * brings back the tone chosen for each.
 */
import { Field } from '@/core/kit/controls/Field';
import { translate } from '@/core/model/text/translate';
import { rotateHue } from '@/overlay/gifts/rules';
import { RadioTiles } from './RadioTiles';
import type { EditStory, StorySettings } from './storySettings';
import { storyBaseColor, storyHues } from './storyThemes';

/** The chosen background in other colours; each background keeps its own. */
export function ToneButtons({ settings, edit }: { settings: StorySettings; edit: EditStory }) {
  // A theme without an entry in hues shows as hue 0; the spread in onChange keeps the other
  // themes' entries.
  const { theme, color, hues } = settings;
  const base = storyBaseColor(theme, color);
  return (
    <Field label={translate('צבע התמונה')}>
      <RadioTiles<number>
        label={translate('צבע התמונה')}
        className="story-tones"
        value={hues[theme] ?? 0}
        onChange={hue => edit({ hues: { ...hues, [theme]: hue } })}
        tiles={storyHues.map((hue, i) => ({
          value: hue,
          label: hue === 0 ? translate('הצבע המקורי') : translate('גוון {0}', i),
          tip: hue === 0 ? translate('מקורי') : undefined,
          style: { background: rotateHue(base, hue) },
        }))}
      />
    </Field>
  );
}
