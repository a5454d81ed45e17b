import { captionText, clampNumber, numberOr } from '@/core/model/text/format';
import { formatNumber } from '@/core/model/text/numbers';
import { translate, translatedOnce } from '@/core/model/text/translate';
import { Face } from '@/overlay/art';
import { FitBox } from '@/overlay/fitting/FitBox';
import { RankedRows } from '@/overlay/rankedRows/RankedRows';
import { NameLine } from '@/overlay/text/NameLine';
import { TextLine } from '@/overlay/text/TextLine';
import { useCalm } from '@/overlay/time/useCalm';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import './gifters.css';

interface Gifter {
  key: string;
  name: string;
  avatar: string;
  coins: number;
}

const sampleGifters = translatedOnce((): Gifter[] => [
  { key: '1', name: translate('צופה לדוגמה'), avatar: '', coins: 1200 },
  { key: '2', name: translate('עוד צופה'), avatar: '', coins: 640 },
  { key: '3', name: translate('מעריץ נאמן'), avatar: '', coins: 210 },
]);

/** Places change several times a second on a busy stream, and people have to read them. */
const changeEveryMs = 600;

/** Who has given the most coins in this stream. */
export default function GiftersCard({ widget: { settings }, stats, preview }: WidgetViewProps) {
  const count = clampNumber(numberOr(settings.count, 0) || 3, 3, 1, 10);
  const topGifters = useCalm(stats.topGifters, changeEveryMs);
  const gifters = topGifters.map(
    ({ user: { id, name, avatar }, coins }): Gifter => ({ key: id || name, name, avatar, coins }),
  );
  if (gifters.length === 0 && !preview && settings.hideWhenEmpty !== false) return null;
  const title = captionText(settings.title, 'טופ מתנות');
  return (
    <FitBox shrink minWidth={150}>
      <div className="w-card gi" data-glow-part="card">
        {title && <TextLine className="gi-title" text={title} />}
        <GifterRows gifters={gifters} preview={preview} count={count} />
      </div>
    </FitBox>
  );
}

interface GifterRowsProps {
  gifters: readonly Gifter[];
  preview: boolean;
  count: number;
}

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
          <span className="gi-name">
            <NameLine even name={name} />
          </span>
          <b className="gi-coins">
            <TextLine whole text={formatNumber(coins)} />
          </b>
        </div>
      )}
    </RankedRows>
  );
}
