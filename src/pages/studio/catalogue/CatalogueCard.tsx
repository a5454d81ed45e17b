/*
 * Draws one entry of the catalogue: a live miniature, its name and description, a badge, how many
 * are on the canvas, and the button that adds it. The card watches its own element and mounts the
 * preview only while that counts as near, so a long list doesn't run every widget at once. What
 * the preview needs is passed through untouched. The card is memoized, so it stays undrawn only
 * while the parent hands it the same props, onAdd included.
 */
import { memo, useCallback, useRef, useState } from 'react';
import { buttonClass } from '@/core/kit/controls/Button';
import { Icon } from '@/core/kit/drawings/Icon';
import { offeredWidget } from '@/core/model/studio/studioDoc';
import { isolateLtr } from '@/core/model/text/isolateLtr';
import { translate } from '@/core/model/text/translate';
import { useNearView } from '@/overlay/editing/useNearView';
import { widgetIcons } from '@/overlay/editing/widgetEditorMeta';
import { fetchWidgetView } from '@/overlay/stage/useWidgetComponent';
import type { CatalogueDialogProps } from '../contract';
import './CatalogueCard.css';
import { CataloguePreview, type PreviewSurroundings } from './CataloguePreview';
import { type CatalogueItem, catalogueItemInfo } from './catalogueItems';

interface CatalogueCardProps extends PreviewSurroundings {
  item: CatalogueItem;
  /** How many of them are on the canvas. */
  count: number;
  badge?: string;
  onAdd: CatalogueDialogProps['onAdd'];
}

/**
 * A mark without a text here, such as 'hot', gives undefined, and the card then draws no badge.
 */
const badgeTexts: Partial<Record<string, string>> = { new: 'חדש', popular: 'פופולרי' };

/** All of it is the button that adds. The miniature is drawn once the card comes near. */
export const CatalogueCard = memo(function CatalogueCard({
  item,
  count,
  badge = '',
  onAdd,
  ...surroundings
}: CatalogueCardProps) {
  const { kind, preset } = item;
  const { name, description } = catalogueItemInfo(item);
  // Made once per mounted card, so the preview gets the same record at each drawing. A later
  // change of item would not reach it; the dialog's key per item gives another entry its own card.
  const [widget] = useState(() => offeredWidget(kind, preset));
  const card = useRef<HTMLElement>(null);
  // Stays the same function while the kind does, so that useNearView isn't handed a new one at
  // each drawing.
  const fetch = useCallback(() => fetchWidgetView(kind), [kind]);
  const near = useNearView(card, { margin: '160px', leaves: true, atOnce: true, fetch });
  const badgeText = badgeTexts[badge];
  return (
    <article ref={card} className="catalogue-card">
      {near && <CataloguePreview {...surroundings} widget={widget} />}
      {count > 0 && (
        <span className="badge catalogue-count">
          {translate('כבר בקנבס{0}', count > 1 ? ` ${isolateLtr(`×${count}`)}` : '')}
        </span>
      )}
      <div className="catalogue-text">
        <h4>
          <Icon name={widgetIcons[kind]} size={16} />
          <span>{name}</span>
          {badgeText && <span className="badge badge-accent">{translate(badgeText)}</span>}
        </h4>
        <p>{description}</p>
      </div>
      <button
        type="button"
        className={buttonClass('secondary', 'sm', 'btn-icon', 'catalogue-add')}
        aria-label={translate('הוסף {0}', name)}
        onClick={() => onAdd(kind, preset)}
      >
        <Icon name="plus" size={16} />
      </button>
    </article>
  );
});
