/** Who stands on the podium. */
import type { StatsRecord } from '@/core/model/live/stats';
import { choiceOr } from '@/core/model/text/format';
import { translate, translatedOnce } from '@/core/model/text/translate';
import type { WidgetSettings } from '@/core/model/widgets/widget';

export interface PodiumRow {
  /** The viewer's. */
  id: string;
  name: string;
  avatar: string;
  value: number;
}

export const podiumDesigns = ['circles', 'steps', 'strip', 'spotlight'] as const;
export type PodiumDesign = (typeof podiumDesigns)[number];

export const podiumDesign = ({ design }: WidgetSettings): PodiumDesign =>
  choiceOr(design, podiumDesigns, 'circles');

/** Gold, silver and bronze. */
export const podiumMedalColors = ['#ffcb45', '#d9dde6', '#e0905a'] as const;
/** Of the first three places, in frame units. */
export const podiumStepHeights = [44, 30, 20] as const;

export const podiumRows = (
  { topLikers, topGifters }: Pick<StatsRecord, 'topLikers' | 'topGifters'>,
  metric: unknown,
): PodiumRow[] =>
  (metric === 'likes' ? topLikers : topGifters.map(({ user, coins }) => ({ user, value: coins })))
    .slice(0, 3)
    .map(({ user: { id, name, avatar }, value }) => ({ id, name, avatar, value }));

export const samplePodiumRows = translatedOnce((): PodiumRow[] => [
  { id: 'noa', name: translate('נועה'), avatar: '', value: 1200 },
  { id: 'itay', name: translate('איתי'), avatar: '', value: 640 },
  { id: 'dana', name: translate('דנה'), avatar: '', value: 210 },
]);

/** A row with its place, from 1 on. */
export interface PlacedRow {
  row: PodiumRow;
  place: number;
}

/** As they stand: the winner in the middle. */
export const standingRows = (rows: readonly PodiumRow[]): PlacedRow[] =>
  [2, 1, 3].flatMap(place => {
    const row = rows[place - 1];
    return row ? [{ row, place }] : [];
  });
