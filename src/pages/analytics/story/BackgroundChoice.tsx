/*
 * Offers the picture's background as three radio groups: plain colours with one of the user's own,
 * and two groups of drawn themes. All three read and write the same theme setting, so a choice in
 * one replaces that of another. Changes leave through edit, and the new settings come back as
 * props.
 */
import { Field } from '@/core/kit/controls/Field';
import { translate } from '@/core/model/text/translate';
import { ArtThumb } from './art/ArtThumb';
import { type ArtGroup, artGroupCaptions, storyArtThemes } from './art/artThemes';
import { RadioTiles } from './RadioTiles';
import type { EditStory, StorySettings } from './storySettings';
import { customTheme, storyFlatThemes } from './storyThemes';

/**
 * Sets the order of the drawn groups on the page. An art theme whose group isn't listed here gets
 * no tile.
 */
const groups: readonly ArtGroup[] = ['girls', 'boys'];

export function BackgroundChoice({ settings, edit }: { settings: StorySettings; edit: EditStory }) {
  // A group without the current theme has no checked tile; RadioTiles then makes its first tile
  // the Tab stop, so each group stays reachable.
  const { theme, color } = settings;
  // Sends the theme alone. The colour input sends theme and colour in one edit, so a new colour is
  // also selected at once.
  const choose = (chosen: string) => edit({ theme: chosen });
  const name = (text: string) => <span className="story-tile-name">{text}</span>;
  // A click on the colour input already selects the custom theme, because picking the same colour
  // again may fire no change event. The 88 after a flat theme's glow is its alpha, so glow has to
  // be a six-digit hex colour.
  return (
    <>
      <Field label={translate('רקע חלק')}>
        <RadioTiles
          label={translate('רקע חלק')}
          className="story-flat"
          value={theme}
          onChange={choose}
          tiles={[
            ...storyFlatThemes.map(flat => ({
              value: flat.id,
              style: {
                background: `radial-gradient(circle at 85% 6%, ${flat.glow}88, transparent 65%), linear-gradient(160deg, ${flat.top}, ${flat.bottom})`,
              },
              content: name(translate(flat.name)),
            })),
            {
              value: customTheme,
              style: { background: `linear-gradient(160deg, ${color}, #050505)` },
              content: name(translate('צבע משלך')),
              beside: (
                <input
                  type="color"
                  aria-label={translate('רקע בצבע משלך')}
                  value={color}
                  onClick={() => choose(customTheme)}
                  onChange={event => edit({ theme: customTheme, color: event.target.value })}
                />
              ),
            },
          ]}
        />
      </Field>
      {groups.map(group => (
        <Field key={group} label={translate(artGroupCaptions[group])}>
          <RadioTiles
            label={translate(artGroupCaptions[group])}
            className="story-art"
            value={theme}
            onChange={choose}
            tiles={storyArtThemes
              .filter(art => art.group === group)
              .map(art => ({
                value: art.id,
                content: (
                  <>
                    <ArtThumb theme={art.id} />
                    {name(translate(art.name))}
                  </>
                ),
              }))}
          />
        </Field>
      ))}
    </>
  );
}
