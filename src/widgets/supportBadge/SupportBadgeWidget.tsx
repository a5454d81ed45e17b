/*
 * Shows one supporter at a time on a card. `holdersOf` lists the people who fit the `who` setting,
 * `useInTurn` gives the place in that list, and the holder found there goes to `BadgeCard`. With
 * no holder nothing is drawn, save in a preview, where a sample stands in.
 */
import { useMemo } from 'react';
import { stringOr } from '@/core/model/text/format';
import { formatNumber } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { designSizeOf } from '@/core/model/widgets/designBox';
import { readSettings } from '@/core/model/widgets/settingTable';
import { isLinkWidget } from '@/core/model/widgets/widgetLinks';
import { FitBox } from '@/overlay/fitting/FitBox';
import { sizeVars } from '@/overlay/looks/sizeVars';
import { sampleChatUser } from '@/overlay/text/sampleChatUser';
import { useInTurn } from '@/overlay/time/useInTurn';
import { lookTransition } from '@/overlay/transitions/rules';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { BadgeCard } from './BadgeCard';
import { type Holder, holdersOf } from './rules';
import { supportBadgeSettings } from './settings';
import { supportBadgeTheme } from './themes';
import './supportBadge.css';

/** A small badge for whoever supports the stream most. */
export default function SupportBadgeWidget({ widget, stats, preview }: WidgetViewProps) {
  const { settings } = widget;
  const { who, seconds } = readSettings(supportBadgeSettings, settings);
  const found = holdersOf(stats, who);
  // The sample needs both an empty list and a preview, so one real holder is enough to replace it.
  const holders = found.length === 0 && preview ? [sampleHolder()] : found;
  // The setting is in seconds and the hook takes milliseconds: 10 becomes 10,000.
  const turn = useInTurn(holders.length, 1000 * seconds);
  const size = useMemo(() => designSizeOf(widget), [widget]);
  const holder = holders[turn];
  // An empty list has nothing at any index. The hooks stand above, so they run in this case too.
  if (!holder) return null;
  const look = supportBadgeTheme(settings);
  // A title of spaces alone trims to an empty string, and the holder's own label is used.
  const title = stringOr(settings.title, '').trim();
  // A new `holder.key` makes React mount a fresh card, which starts its transition anew. While the
  // key stays, a rising coin count only updates the card in place.
  return (
    <FitBox size={size} whole={isLinkWidget(widget)}>
      <div className="sb" data-theme={look.id} style={sizeVars(settings)}>
        <BadgeCard
          key={holder.key}
          holder={holder}
          label={title || holder.label}
          look={look.id}
          choice={lookTransition(settings, look)}
        />
      </div>
    </FitBox>
  );
}

/**
 * The key can't match a real one, as those begin with a letter and a hyphen.
 */
const sampleHolder = (): Holder => ({
  key: 'sample',
  user: sampleChatUser(0),
  label: translate('התומך/ת של השידור'),
  value: formatNumber(12_450),
});
