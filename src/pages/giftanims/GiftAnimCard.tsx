/*
 * Draws one gift as a card with its picture or playing animation, its price, its status and the
 * actions on it. The card does not decide by itself whether it plays: it reports the pointer and
 * clicks by the gift's key, and the parent answers through `active`. A gift without an `md5` has
 * nothing to play, so its picture button and its show button are disabled.
 */
import { memo } from 'react';
import { GiftThumb } from '@/core/forms/GiftThumb';
import { Button } from '@/core/kit/controls/Button';
import { IconButton } from '@/core/kit/controls/IconButton';
import { Icon } from '@/core/kit/drawings/Icon';
import type { GiftAnimRow } from '@/core/model/gifts/giftAnims';
import { giftNameHe } from '@/core/model/gifts/giftNames';
import { formatHe } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { GiftAnimPreview } from './GiftAnimPreview';
import { GiftAnimStatusChip } from './GiftAnimStatusChip';
import { giftAnimKey } from './rules';

/**
 * The callbacks take the key or the row, so the parent can give the same functions to all cards.
 * `memo` compares props by identity, and functions made anew on each render would make every card
 * render again.
 */
interface GiftAnimActions {
  onEnter: (key: string) => void;
  onLeave: (key: string) => void;
  /**
   * Comes from a click on the picture, which also lets the keyboard start an animation without a
   * pointer over the card.
   */
  onPin: (key: string) => void;
  onShow: (row: GiftAnimRow) => void;
  /** Opens the choice of an animation. */
  onAssign: (row: GiftAnimRow) => void;
  /**
   * Offered only for a gift whose `source` is "manual"; the others get the choice of an animation
   * in its place.
   */
  onUnassign: (row: GiftAnimRow) => void;
  onReady: () => void;
}

interface GiftAnimCardProps extends GiftAnimActions {
  row: GiftAnimRow;
  /**
   * Not enough by itself: without an `md5` the still picture stays even on an active card.
   */
  active: boolean;
}

/** A gift with its animation, which plays while the card is active. */
export const GiftAnimCard = memo(function GiftAnimCard({ row, active, ...on }: GiftAnimCardProps) {
  // A row without `md5` still gets its thumbnail, price and status, and `missing` adds a line of
  // its own when there is one.
  const { name, coins, image, md5, status, source, missing } = row;
  const key = giftAnimKey(row);
  // The name for display. When it differs from the gift's own name, the tooltip gives both, so the
  // original can still be found.
  const shown = giftNameHe(name);
  const isManual = source === 'manual';
  // The pointer is followed on the whole card, not on the picture, so moving down to the buttons
  // does not count as leaving. The preview is keyed by `md5`, so a gift that gets another
  // animation starts a new preview.
  return (
    <article
      className="ga-card"
      data-status={status}
      onPointerEnter={() => on.onEnter(key)}
      onPointerLeave={() => on.onLeave(key)}
    >
      <button
        type="button"
        className="ga-picture"
        aria-label={md5 ? translate('הפעל את האנימציה של {0}', shown) : shown}
        aria-pressed={active}
        disabled={!md5}
        onClick={() => on.onPin(key)}
      >
        {active && md5 ? (
          <GiftAnimPreview key={md5} id={md5} row={row} onReady={on.onReady} />
        ) : (
          <GiftThumb image={image} size={108} />
        )}
        {md5 && !active && (
          <span className="ga-play">
            <Icon name="play" size={14} />
          </span>
        )}
        {isManual && <span className="badge badge-accent ga-manual">{translate('שיוך ידני¦assigned')}</span>}
      </button>
      <div className="ga-line">
        <bdi className="cut-2" data-tip={shown === name ? name : `${shown} (${name})`}>
          {shown}
        </bdi>
        <span className="ga-coins tabular">
          <Icon name="coin" size={14} />
          {formatHe(coins)}
        </span>
      </div>
      <GiftAnimStatusChip status={status} />
      {missing && <small className="muted">{missing}</small>}
      <div className="ga-actions">
        <Button
          size="sm"
          icon="crown"
          variant={md5 ? 'primary' : undefined}
          disabled={!md5}
          onClick={() => on.onShow(row)}
        >
          {translate('הצג בטופ גיפט')}
        </Button>
        {isManual ? (
          <IconButton
            size="sm"
            icon="x"
            label={translate('בטל שיוך ידני')}
            onClick={() => on.onUnassign(row)}
          />
        ) : (
          <IconButton size="sm" icon="link" label={translate('שיוך ידני')} onClick={() => on.onAssign(row)} />
        )}
      </div>
    </article>
  );
});
