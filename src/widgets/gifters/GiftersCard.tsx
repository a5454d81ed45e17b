/*
 * Draws a ranked card of viewers with the coins each has given. The top list from the live stats
 * first passes through `useCalm`, then becomes plain rows, and only then is it decided whether the
 * card shows at all. The measured box decides whether a place gets two lines. `GifterRows` chooses
 * between live and sample rows and cuts them to the wanted count. Nothing here sorts: a place is
 * simply the position in the list received.
 */
import { useRef } from 'react';
import { captionText, clampNumber, numberOr } from '@/core/model/text/format';
import { formatNumber } from '@/core/model/text/numbers';
import { translate, translatedOnce } from '@/core/model/text/translate';
import { Face } from '@/overlay/art';
import { FitBox } from '@/overlay/fitting/FitBox';
import { type Room, useRoom } from '@/overlay/fitting/useRoom';
import { RankedRows } from '@/overlay/rankedRows/RankedRows';
import { NameLine } from '@/overlay/text/NameLine';
import { TextLine } from '@/overlay/text/TextLine';
import { useCalm } from '@/overlay/time/useCalm';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import './gifters.css';

/**
 * One shape for live and sample rows, so that a single row renderer draws both.
 */
interface Gifter {
  key: string;
  name: string;
  avatar: string;
  coins: number;
}

/**
 * Already in falling order, since ranks come from the position alone. The empty avatars mean that
 * no face is drawn.
 */
const sampleGifters = translatedOnce((): Gifter[] => [
  { key: '1', name: translate('צופה לדוגמה'), avatar: '', coins: 1200 },
  { key: '2', name: translate('עוד צופה'), avatar: '', coins: 640 },
  { key: '3', name: translate('מעריץ נאמן'), avatar: '', coins: 210 },
]);

/** Places change several times a second on a busy stream, and people have to read them. */
const changeEveryMs = 600;

/** In frame units. */
const leastWidth = 150;

/**
 * In a narrow box large sums leave names few letters. Where it is high enough for two lines a place, they stand below
 * them.
 */
const hasTwoLines = ({ width, height }: Room, places: number): boolean =>
  width < 200 && height > Math.min(1, width / leastWidth) * (31 + 34 * places);

/** Who has given the most coins in this stream. */
export default function GiftersCard({ widget: { settings }, stats, preview }: WidgetViewProps) {
  // A zero becomes 3 before the limits of 1 to 10 apply, so a missing setting gives three places
  // and not one.
  const count = clampNumber(numberOr(settings.count, 0) || 3, 3, 1, 10);
  const box = useRef<HTMLDivElement>(null);
  // The room decides on two lines by the wanted count, not by how many have given: three places at
  // a width of 150 need more than 31 + 34 * 3 = 133 in height.
  const room = useRoom(box);
  const topGifters = useCalm(stats.topGifters, changeEveryMs);
  const gifters = topGifters.map(
    ({ user: { id, name, avatar }, coins }): Gifter => ({ key: id || name, name, avatar, coins }),
  );
  // Only an explicit `false` keeps an empty card on screen; a missing setting hides it. This
  // return has to stay below the hooks, which React needs in the same order on each render.
  if (gifters.length === 0 && !preview && settings.hideWhenEmpty !== false) return null;
  const title = captionText(settings.title, 'טופ מתנות');
  return (
    <div ref={box} className="gi-box">
      <FitBox shrink minWidth={leastWidth}>
        <div
          className="w-card gi"
          data-glow-part="card"
          data-two-lines={hasTwoLines(room, count) ? '' : undefined}
        >
          {title && <TextLine className="gi-title" text={title} />}
          <GifterRows gifters={gifters} preview={preview} count={count} />
        </div>
      </FitBox>
    </div>
  );
}

interface GifterRowsProps {
  gifters: readonly Gifter[];
  preview: boolean;
  count: number;
}

/**
 * Samples stand in only in a preview. An empty live card that isn't hidden keeps its title and has
 * no rows.
 */
function GifterRows({ gifters, preview, count }: GifterRowsProps) {
  const areSamples = gifters.length === 0;
  if (areSamples && !preview) return null;
  return (
    <RankedRows
      rows={(areSamples ? sampleGifters() : gifters).slice(0, count)}
      keyOf={({ key }) => key}
      className={areSamples ? 'gi-rows gi-samples' : 'gi-rows'}
    >
      {({ name, avatar, coins }, index) => (
        <div className="gi-row">
          <span className="w-rank gi-place">{index + 1}</span>
          {avatar && <Face user={{ name, avatar }} size={18} />}
          <span className="gi-who">
            <span className="gi-name">
              <NameLine even name={name} />
            </span>
            <b className="gi-coins">
              <TextLine whole text={formatNumber(coins)} />
            </b>
          </span>
        </div>
      )}
    </RankedRows>
  );
}
