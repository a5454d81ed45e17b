/*
 * Draws one row of the feed as a list item: the face with an icon for the kind, the name with its
 * badges and the time, and under them what was said or done. The words come from the row's kind,
 * and gifts add their picture, count and coins. The row itself holds no state, so all it shows
 * follows from its three props.
 */
import { memo } from 'react';
import { type ChatBadgeRecord, chatBadges } from '@/core/model/chat/chatRules';
import { giftNameHe } from '@/core/model/gifts/giftNames';
import { formatNumber } from '@/core/model/text/numbers';
import { isolateText } from '@/core/model/text/textDirection';
import { timeOfDay } from '@/core/model/text/timeText';
import { translate } from '@/core/model/text/translate';
import { CoinIcon } from '@/overlay/art/CoinIcon';
import { Face } from '@/overlay/art/Face';
import { Picture } from '@/overlay/art/Picture';
import { NameLine } from '@/overlay/text/NameLine';
import { SaidText } from '@/overlay/text/SaidText';
import { kindIcons } from './kinds';
import type { DockRow, GiftRow } from './rules';
import './DockRowView.css';

interface DockRowViewProps {
  /**
   * The memo compares by identity, so a row that grows has to come as a new object; the functions
   * in rules.ts build one and pass the untouched rows on as they are.
   */
  row: DockRow;
  /** The viewer's place among the top gifters, 0 for none. */
  place: number;
  /**
   * Judged by the row's added-up coins: gifts of 500 and 600 in a row make 1100 and stand out at a
   * highlight of 1000, though neither does alone.
   */
  big: boolean;
}

/** In a busy chat rows come several times a second: those that are there must not be drawn again. */
export const DockRowView = memo(function DockRowView({ row, place, big }: DockRowViewProps) {
  const { kind, user, at } = row;
  return (
    <li className="dk-row" data-kind={kind} data-big={big || undefined}>
      <span className="dk-who">
        <Face user={user} className="dk-face" />
        <span className="dk-kind">{kindIcons[kind]}</span>
      </span>
      <div className="dk-said">
        <div className="dk-head">
          <NameLine className="dk-name" name={user.name} />
          {chatBadges(user, place).map(badge => (
            <span key={badge.kind} className="dk-badge" data-badge={badge.kind}>
              {badgeText(badge)}
            </span>
          ))}
          <time className="dk-time">{timeOfDay(at, false)}</time>
        </div>
        <div className="dk-line">
          <SaidText className="dk-words" text={lineOf(row)} />
          {kind === 'gift' && <GiftWorth row={row} />}
        </div>
      </div>
    </li>
  );
});

/** Numbers have a direction of their own, or "×5" would turn round. */
function GiftWorth({ row: { id, image, count, coins } }: { row: GiftRow }) {
  // A merged gift takes the newest alert's id but keeps the row's key, so the list item stays and
  // only the count is replaced.
  return (
    <span className="dk-worth">
      <Picture className="dk-gift" src={image} />
      {/* A new element for each new gift, so that the number jumps. */}
      <b key={id} className="dk-count" dir="ltr">
        ×{formatNumber(count)}
      </b>
      <span className="dk-coins" dir="ltr">
        <CoinIcon />
        {formatNumber(coins)}
      </span>
    </span>
  );
}

/**
 * Only chat shows the viewer's own words. Each kind returns by itself, so under strict null checks
 * a new kind without a case fails to compile.
 */
function lineOf(row: DockRow): string {
  switch (row.kind) {
    case 'chat':
      return row.text;
    case 'gift':
      return translate('שלח/ה {0}', isolateText(giftNameHe(row.gift)));
    case 'follow':
      return translate('התחיל/ה לעקוב');
    case 'share':
      return translate('שיתף/ה את השידור');
    case 'subscribe':
      return translate('נרשם/ה כמנוי/ה');
  }
}

function badgeText(badge: ChatBadgeRecord): string {
  switch (badge.kind) {
    case 'mod':
      return translate('מנהל');
    case 'top':
      return `#${badge.rank}`;
    case 'sub':
      return translate('מנוי');
    case 'fan':
      return translate('מועדון {0}', badge.level);
  }
}
