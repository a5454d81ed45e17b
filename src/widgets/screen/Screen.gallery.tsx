/*
 * Sets out action screens in rows, to compare how plays look with different people, themes, card
 * looks, widget settings and media effects. Every exported scene is built from Play, which makes
 * up a gift event, fills the text from it and sends the finished play to a Scene as a message.
 * What a scene passes in overrides the defaults there, so each one names only what it varies.
 */
import {
  mediaFxDefaults,
  type ScreenCardLook,
  screenCardDefaults,
  screenCardFrames,
  screenCardShapes,
  screenNameEffects,
} from '@/core/model/automations/screenLooks';
import { type LookStyleId, lookStyleIds } from '@/core/model/data/appData';
import type { ActionPlay, ChatUser } from '@/core/model/events/events';
import { fillShownText } from '@/core/model/events/eventText';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { hardPeople } from '@/gallery/people';
import { choices, Row, Scene } from '@/gallery/Scene';
import { sampleReaction } from '@/overlay/reactions/samples';

/**
 * Taken by position, so these names depend on the order of hardPeople.
 */
const [maximilian, noa, layla, king, crown, wolf, nameless] = hardPeople;
const { image: giftImage } = sampleReaction(12).gift;

/** As a file of the media library would be: a picture by its ending. */
const landscape =
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 160 90"><path fill="#5b86e5" d="M0 0h160v90H0z"/><circle cx="120" cy="24" r="12" fill="#fff3c4"/><path fill="#2f4858" d="m0 70 40-38 30 30 24-20 66 48H0z"/><path fill="#33a06f" d="M0 74q80-18 160 4v12H0z"/></svg>';
/**
 * The kind of a file is told by its ending, which a data address lacks; the fragment supplies one
 * without changing the picture. Encoding also escapes the # of the colours, which would otherwise
 * begin the fragment too early.
 */
const picture = `data:image/svg+xml,${encodeURIComponent(landscape)}#.png`;
const everything = { avatar: true, name: true, gift: true, delay: 0 };

interface PlayProps {
  user?: ChatUser;
  play?: Partial<ActionPlay>;
  text?: string;
  /**
   * Left out, the viewer appears in the strip; an empty object already brings the card, with its
   * default look.
   */
  look?: Partial<ScreenCardLook>;
  settings?: WidgetSettings;
  size?: readonly [number, number];
  style?: LookStyleId;
}

/**
 * Shared by all plays on the page. ActionScreen uses the id as key, so each play sent gets a fresh
 * one.
 */
let lastId = 0;

function Play({
  user = maximilian!,
  play,
  text = '',
  look,
  settings,
  size = [266, 192],
  style = 'glass',
}: PlayProps) {
  // Only fills the placeholders in the text; the viewer and the gift's picture travel separately
  // in the play below.
  const event = { type: 'gift', user, gift: 'Lion', coins: 29_999, count: 1 } as const;
  // The duration of 600 seconds keeps the picture up far longer than the usual 6. The play's own
  // fields are spread last, so even an explicit undefined wins, which is how Plain shows a play
  // without viewer and gift.
  const sent: ActionPlay = {
    id: ++lastId,
    kind: 'media',
    url: picture,
    text: fillShownText(text, event),
    duration: 600,
    volume: 1,
    who: user,
    giftImage,
    show: { ...everything, ...(look && { look: { ...screenCardDefaults, ...look } }) },
    ...play,
  };
  return (
    <Scene
      kind="screen"
      {...{ settings, size }}
      stage={{ theme: { style, accent: '#ff2d55' } }}
      messages={[{ t: 'action', play: sent }]}
    />
  );
}

/**
 * The words in braces are replaced by fillShownText with the viewer's name and the gift.
 */
const thanks = 'תודה {שם} על {המתנה}!';

/** Without a look of its own: a strip with the viewer, and the text. */
export const Plain = () => (
  <>
    <Row>
      {hardPeople.map(user => (
        <Play key={user.id} user={user} text={thanks} />
      ))}
    </Row>
    <Row>
      {hardPeople.map(user => (
        <Play key={user.id} user={user} text={thanks} play={{ kind: 'alert' }} />
      ))}
    </Row>
    <Row>
      <Play text={`${thanks} `.repeat(9)} />
      <Play text={`${thanks} `.repeat(9)} play={{ kind: 'alert' }} />
      <Play text={thanks} size={[90, 60]} />
      <Play text={thanks} size={[90, 60]} play={{ kind: 'alert' }} />
      <Play text={thanks} play={{ who: undefined, giftImage: undefined }} />
    </Row>
  </>
);

export const Themes = () =>
  lookStyleIds.map(style => (
    <Row key={style}>
      <Play text={thanks} style={style} />
      <Play text={thanks} style={style} play={{ kind: 'alert' }} />
      <Play text="Thanks {name}!" style={style} look={{}} />
      <Play text="Thanks {name}!" style={style} settings={choices['white panel']} />
    </Row>
  ));

/**
 * One row for each frame and one card for each shape. Person and colour are both picked by the
 * shape's index, so the lists follow the order of screenCardShapes.
 */
export const Frames = () =>
  screenCardFrames.map(frame => (
    <Row key={frame}>
      {screenCardShapes.map((shape, index) => (
        <Play
          key={shape}
          user={[noa, layla, king, crown, wolf][index]}
          text={thanks}
          look={{ shape, frame, frameColor: ['#ff3d2e', '#22d3ee', '#facc15', '#b14dff', '#22c55e'][index] }}
        />
      ))}
    </Row>
  ));

/**
 * One person gets the text four times over, to show the name effect above a long message as well.
 */
export const Names = () =>
  screenNameEffects.map(nameEffect => (
    <Row key={nameEffect}>
      {[maximilian, noa, layla, crown, nameless].map(user => (
        <Play
          key={user!.id}
          user={user}
          text={`${thanks} `.repeat(user === noa ? 4 : 1)}
          look={{ nameEffect, nameSize: 24, nameColor: '#22d3ee' }}
        />
      ))}
    </Row>
  ));

/**
 * The first row has no look and shows the strip, the second has an empty one and shows the card.
 * The last row repeats the settings for a text without a picture.
 */
export const Chosen = () => (
  <>
    {[undefined, {}].map((look, index) => (
      <Row key={index}>
        {Object.entries(choices).map(([name, settings]) => (
          <Play key={name} {...{ settings, look }} text={thanks} />
        ))}
      </Row>
    ))}
    <Row>
      {Object.entries(choices).map(([name, settings]) => (
        <Play key={name} settings={settings} text={thanks} play={{ kind: 'alert' }} />
      ))}
    </Row>
  </>
);

/**
 * Each entry changes a few values on top of the defaults. Viewer, gift and text are left out so
 * that nothing covers the picture, and the values themselves serve as key because the entries have
 * no name.
 */
export const Effects = () => (
  <Row>
    {[
      { key: 'white', keyStrength: 55 } as const,
      { key: 'blue' } as const,
      { focus: true, focusRest: 0, focusBoost: 180, focusColor: '#ffb648' },
      { saturation: 170, contrast: 115, glow: 16 },
      { opacity: 45, saturation: 30, brightness: 120, scale: 60, hue: 90 },
    ].map(fx => (
      <Play
        key={JSON.stringify(fx)}
        play={{
          fx: { ...mediaFxDefaults, ...fx },
          show: { ...everything, avatar: false, name: false, gift: false },
        }}
      />
    ))}
  </Row>
);
