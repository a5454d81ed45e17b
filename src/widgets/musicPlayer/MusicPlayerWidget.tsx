/*
 * Draws the song that plays in one of three looks. The widget chooses between live music and a
 * preview sample, reduces it to a song, a playing flag and a short queue, and hands these to the
 * look that the theme names. The looks share the small title, requester and queue parts at the
 * end. The ambient theme also gets a backdrop from the cover, which stands outside the FitBox and
 * so is not shrunk with the card.
 */
import type { CSSProperties } from 'react';
import type { MusicState, Song } from '@/core/model/live/live';
import { musicCover, musicTitle } from '@/core/model/live/songs';
import { colorOr } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import { colorVars } from '@/overlay/art/colorVars';
import { FitBox } from '@/overlay/fitting/FitBox';
import { FilledText } from '@/overlay/text/FilledText';
import { NameLine } from '@/overlay/text/NameLine';
import { TextLine } from '@/overlay/text/TextLine';
import { fillTokens } from '@/overlay/text/textParts';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { CoverBackdrop } from './CoverBackdrop';
import { CoverPicture } from './CoverPicture';
import { EqualizerBars } from './EqualizerBars';
import { sampleMusic } from './sampleMusic';
import { musicPlayerTheme } from './themes';
import './musicPlayer.css';

/**
 * Exported so that the settings panel offers the same color the widget falls back to.
 */
export const musicColor = '#ff3d2e';

/** The song that plays, who asked for it, and what comes next. */
export default function MusicPlayerWidget({ widget: { settings }, music, preview }: WidgetViewProps) {
  // Live music wins as soon as it has a current song. The sample steps in only for a preview, so
  // on stream a missing song gives null and nothing is drawn.
  const shown = music.current ? music : preview ? sampleMusic() : null;
  if (!shown?.current) return null;
  const accent = colorOr(settings.color, musicColor);
  // Only an explicit false hides the queue, so a widget that never stored the setting shows it. Of
  // five waiting songs the first three are passed on, and Ambient cuts those to two.
  const queue = settings.showQueue === false ? [] : shown.queue.slice(0, 3);
  const look = { song: shown.current, playing: !shown.paused, queue };
  const { id: theme } = musicPlayerTheme(settings);
  const Look = looks[theme as keyof typeof looks] ?? Classic;
  return (
    <div className="mp" data-theme={theme} style={colorVars(accent) as CSSProperties}>
      {theme === 'ambient' && <CoverBackdrop cover={musicCover(look.song, true)} accent={accent} />}
      <FitBox shrink minWidth={190}>
        <Look {...look} />
      </FitBox>
    </div>
  );
}

interface LookProps {
  song: Song;
  playing: boolean;
  queue: MusicState['queue'];
}

/**
 * While paused, data-playing is undefined and not false: React would write a false data attribute
 * out as text, and a selector for its mere presence would still match.
 */
function Ambient({ song, playing, queue }: LookProps) {
  return (
    <>
      {/* A new card for every song, so that each comes in. */}
      <div className="mp-card" data-panel="own" key={song.uid} data-glow-part="card">
        <CoverPicture song={song} size={48} large />
        <div className="mp-text">
          <span className="mp-label" data-playing={playing || undefined}>
            {playing ? translate('מתנגן עכשיו') : translate('בהשהיה')}
          </span>
          <Title song={song} />
          <AskedBy song={song} />
        </div>
      </div>
      <Queue queue={queue.slice(0, 2)} />
    </>
  );
}

/**
 * Takes the shared props but leaves the queue out. Its card has no key, so it stays mounted from
 * song to song while its contents change.
 */
const Waves = ({ song, playing }: LookProps) => (
  <div className="mp-card" data-panel="own" data-glow-part="card">
    <span className="mp-disc" data-playing={playing || undefined}>
      <CoverPicture song={song} size={50} round />
    </span>
    <div className="mp-text">
      <Title song={song} />
      <AskedBy song={song} />
      <EqualizerBars playing={playing} />
    </div>
  </div>
);

/**
 * The label keeps its words during a pause; only the bars are told of it.
 */
const Classic = ({ song, playing, queue }: LookProps) => (
  <div className="mp-card" data-panel="own" data-glow-part="card">
    <div className="mp-row">
      <CoverPicture song={song} size={46} />
      <div className="mp-text">
        <span className="mp-label">
          {translate('מתנגן עכשיו')} <EqualizerBars playing={playing} />
        </span>
        <Title song={song} />
        <AskedBy song={song} />
      </div>
    </div>
    <Queue queue={queue} />
  </div>
);

/**
 * The keys must equal the theme ids, as an id without an entry here is drawn as Classic. This
 * object is built while the module loads, so it has to come after the arrow functions it names.
 */
const looks = { ambient: Ambient, waves: Waves, classic: Classic };

/**
 * The bdi keeps the direction of a title to itself, so a left-to-right title does not reorder the
 * text around it.
 */
const Title = ({ song }: { song: Song }) => (
  <strong className="mp-title">
    <bdi>{musicTitle(song)}</bdi>
  </strong>
);

/**
 * The name is filled in after translating, so each language can put it where its sentence needs
 * it.
 */
const AskedBy = ({ song: { byName } }: { song: Song }) =>
  byName ? (
    <FilledText className="mp-by" parts={fillTokens(translate('ביקש/ה: {0}'), { 0: byName })} />
  ) : null;

/**
 * An empty queue gives false, which React draws as nothing. The index counts from 0, so the songs
 * are numbered 1, 2, 3 and wait 120, 200 and 280 ms.
 */
const Queue = ({ queue }: { queue: readonly Song[] }) =>
  queue.length > 0 && (
    <ol className="mp-queue">
      {queue.map((song, place) => (
        <li key={song.uid} style={{ '--wait': `${120 + 80 * place}ms` } as CSSProperties}>
          <span>{place + 1}</span>
          <TextLine text={musicTitle(song)} />
          {song.byName && <NameLine even name={song.byName} className="mp-asker" />}
        </li>
      ))}
    </ol>
  );
