/*
 * Turns the automations into gift items and shows them in the layout the settings name. The outer
 * component gathers the items, falls back to samples in a preview, sets the colours and fits the
 * whole into its box. The inner one cuts the items into pages, keeps the turn and picks the
 * layout. It is only mounted when there is at least one item, and its page lookups rest on that.
 */
import { type CSSProperties, useMemo } from 'react';
import { designSizeOf } from '@/core/model/widgets/designBox';
import { colorVars } from '@/overlay/art/colorVars';
import { FitBox } from '@/overlay/fitting/FitBox';
import { type GiftActionItem, giftActionItems, useGiftCatalog } from '@/overlay/gifts';
import { useInTurn } from '@/overlay/time/useInTurn';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { CardsLayout } from './layouts/CardsLayout';
import { GridLayout } from './layouts/GridLayout';
import { LineLayout } from './layouts/LineLayout';
import { ListLayout } from './layouts/ListLayout';
import { TickerLayout } from './layouts/TickerLayout';
import './themes';
import {
  ownGlow,
  type SliderSettings,
  sliderAccent,
  sliderPages,
  sliderSettings,
  usualTextColor,
} from './rules';
import { sampleSliderItems } from './samples';
import './actionsSlider.css';

/** Tells viewers what each gift sets off. */
export default function ActionsSliderWidget({ widget, automations, glow, preview }: WidgetViewProps) {
  const gifts = useGiftCatalog();
  // The catalogue is keyed by lower-case name; of two gifts whose names differ only in case, the
  // later one stays.
  const live = useMemo(
    () => giftActionItems(automations, new Map(gifts.map(gift => [gift.name.toLowerCase(), gift]))),
    [automations, gifts],
  );
  // Samples stand in only for an empty list in a preview; a single live item replaces them all.
  const items = live.length === 0 && preview ? sampleSliderItems() : live;
  const settings = useMemo(() => sliderSettings(widget.settings), [widget.settings]);
  // Hooks have to stay above this return, since React needs the same hook calls at every render.
  if (items.length === 0) return null;
  const style = {
    ...colorVars(sliderAccent(glow)),
    '--as-glow': ownGlow(glow),
    // White is stored from the beginning, and no choice against a light panel.
    ...(settings.textColor === usualTextColor && { '--w-text': 'var(--w-ink, #fff)' }),
  } as CSSProperties;
  return (
    <FitBox size={designSizeOf(widget)}>
      <div className="as" data-layout={settings.layout} style={style}>
        <ActionsSlider items={items} settings={settings} />
      </div>
    </FitBox>
  );
}

interface ActionsSliderProps {
  items: readonly GiftActionItem[];
  settings: SliderSettings;
}

function ActionsSlider({ items, settings }: ActionsSliderProps) {
  const { layout, title, seconds } = settings;
  // There is at least one page here. Nine items make grid pages of 6 and 3; a list or a ticker
  // gets one page with everything.
  const pages = sliderPages(items, layout);
  // Seconds become milliseconds: 4 gives 4000. It is called for every layout, because a hook may
  // not depend on the switch below.
  const at = useInTurn(pages.length, 1000 * seconds);
  const page = pages[at]!;
  // Ticker and list move all the items by themselves and ignore the page; grid takes the whole
  // page, cards and line its single item.
  switch (layout) {
    case 'ticker':
      return <TickerLayout items={items} title={title} speed={settings.speed} />;
    case 'list':
      return <ListLayout items={items} title={title} rows={settings.rows} seconds={seconds} />;
    case 'grid':
      return <GridLayout items={page} title={title} at={at} pages={pages.length} />;
    case 'line':
      return <LineLayout item={page[0]!} title={title} />;
    case 'cards':
      return <CardsLayout item={page[0]!} title={title} at={at} pages={pages.length} />;
  }
}
