import { type CSSProperties, useEffect, useRef } from 'react';
import { luminance } from '@/core/model/text/format';
import { loadFont } from '@/overlay/fonts';
import type { GlowSpec } from '@/overlay/looks';
import { useUnit } from '@/overlay/stage/useUnit';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { AlertCardView } from './AlertCardView';
import { sampleAlertCard } from './samples';
import { alertLayout } from './settings';
import { alertTheme } from './themes';
import { type DrawnCard, useAlertCards } from './useAlertCards';
import './alerts.css';

/** Gifts, follows, shares and subscriptions as cards, up to three at once. */
export default function AlertsWidget(view: WidgetViewProps) {
  const { widget, feed, preview, glow, demoAt, stopAt } = view;
  const { cards, onGone } = useAlertCards({ widget, feed, demoAt, stopAt });
  const { font } = alertTheme(widget.settings);
  useEffect(() => {
    // Before the first card: letters that change their font on screen are seen by everybody.
    void loadFont('rubik');
    void loadFont(font);
  }, [font]);

  if (cards.length > 0) return <CardStack {...{ widget, preview, glow, cards, onGone }} />;
  if (!preview) return null;
  const sample: DrawnCard = { card: sampleAlertCard(), depth: 0, leaving: false };
  return <CardStack {...{ widget, preview, glow, cards: [sample], onGone }} />;
}

interface CardStackProps extends Pick<WidgetViewProps, 'widget' | 'preview' | 'glow'> {
  cards: DrawnCard[];
  onGone: (id: number) => void;
}

/** The themes are drawn for this size, and follow the box that the streamer gives them. */
const cardUnits = { width: 220, height: 44 };

/** Newer cards lie above older ones, and a card that leaves goes under the one that takes its place. */
const zIndexOf = ({ depth, leaving }: DrawnCard): number => 20 - 2 * depth - Number(leaving);

/** The black letters of a light card would drown in it. */
const hasDarkOutline = ({ on, style, target, colors }: GlowSpec): boolean =>
  on && style === 'outline' && target !== 'art' && colors.every(color => luminance(color) < 0.2);

function CardStack({ widget: { settings }, preview, glow, cards, onGone }: CardStackProps) {
  const box = useRef<HTMLDivElement>(null);
  useUnit(box, cardUnits, '--al');
  const { layout, direction, avatars } = alertLayout(settings);
  return (
    // In a list each card is as large as the box, and the earlier ones stand beyond it.
    <div
      ref={box}
      data-meant={layout === 'list' ? 'outside' : undefined}
      className="al"
      data-theme={alertTheme(settings).id}
      data-layout={layout}
      data-direction={direction}
      data-faces={avatars ? '' : undefined}
      data-dark-outline={hasDarkOutline(glow) ? '' : undefined}
    >
      {cards.map(drawn => (
        <div
          key={drawn.card.id}
          className="al-place"
          data-depth={drawn.depth}
          data-meant={drawn.leaving ? 'over' : undefined}
          style={{ '--depth': drawn.depth, zIndex: zIndexOf(drawn) } as CSSProperties}
        >
          <AlertCardView {...drawn} settings={settings} preview={preview} onGone={onGone} />
        </div>
      ))}
    </div>
  );
}
