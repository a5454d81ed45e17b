/*
 * Draws one record as a title, the gift, the sender's name and a line with its value or the length
 * of its combo. The card keeps no state of its own: which record stands on it, whether it bursts
 * and whether it waits all come in as props. Settings reach the stylesheet as custom properties
 * and data attributes on the root, and the texts go through TopGiftLine. The arrival number is in
 * the keys of the moving parts, so a new gift mounts them afresh.
 */
import type { CSSProperties } from 'react';
import { hexToRgbList, unitSize } from '@/core/model/text/format';
import { formatNumber } from '@/core/model/text/numbers';
import { wordAfter } from '@/core/model/text/translate';
import { CoinIcon } from '@/overlay/art/CoinIcon';
import type { TikTokAnims } from '@/overlay/giftAnims';
import { FlipCard } from './FlipCard';
import { GiftArt } from './GiftArt';
import { HoloProps, StageProps } from './PresetProps';
import type { ShownGift } from './rules';
import type { TopGiftSettings } from './settings';
import { TopGiftBurst } from './TopGiftBurst';
import { TopGiftLine } from './TopGiftLine';
import { wordBeside } from './wordBeside';

interface TopGiftCardProps {
  record: ShownGift;
  settings: TopGiftSettings;
  /** Of the card, in frame units. */
  width: number;
  packed: TikTokAnims;
  /**
   * In the preview the value shows even on an idle record.
   */
  preview: boolean;
  /** Another number for each gift that has come to the top. */
  arrival: number;
  bursting: boolean;
  /** Something plays over everything, after which the card comes in. */
  waiting: boolean;
}

export function TopGiftCard({
  record,
  settings,
  width,
  packed,
  preview,
  arrival,
  bursting,
  waiting,
}: TopGiftCardProps) {
  const { preset, accent, border, title, username, counter } = settings;
  const { user, count, idle = false } = record;
  // Compared with undefined, so a combo of 0 would still be a combo. The flag is also in the key
  // of FlipCard: a change between gift and combo turns a fresh card although arrival stays the
  // same.
  const isStreak = count !== undefined;
  // Already text, such as 29,999, as the word beside it depends on the figure as written. That
  // word also gets the width of the card counted in letter sizes: 400 wide at size 20 gives 20.
  const coins = formatNumber(record.coins);
  // Its pixels want letters of one width.
  const font = preset.id === 'retro' ? '"Courier New", monospace' : `${JSON.stringify(settings.font)}, Rubik`;
  // JSON.stringify puts the name in quotes, so a family with spaces stays one name in the list.
  // The card and wordBeside get the same list.
  const fontFamily = `${font}, sans-serif, emoji`;
  const style = {
    '--tg-accent': accent,
    '--tg-rgb': hexToRgbList(accent),
    ...(border && { '--tg-border': border }),
    '--tg-art': unitSize(settings.giftSize),
    fontFamily,
  } as CSSProperties;
  // While something plays over the card a burst would go unseen, so it starts once the waiting is
  // over.
  const bursts = bursting && !waiting;
  return (
    <div
      className="tg"
      data-preset={preset.id}
      data-round={settings.round ? '' : undefined}
      data-border={border ? '' : undefined}
      data-idle={idle ? '' : undefined}
      data-burst={bursts ? '' : undefined}
      data-waiting={waiting ? '' : undefined}
      data-panel=""
      data-glow-part="card"
      style={style}
    >
      {preset.id === 'galaxy' && <i className="tg-stars" />}
      {preset.id === 'stage' && <StageProps />}
      {preset.id === 'holo' && <HoloProps />}
      <TopGiftLine
        line="title"
        look={title}
        preset={preset.id}
        text={isStreak ? settings.streakTitle : settings.titleText}
      />
      {settings.giftEnabled && (
        <div
          className="tg-gift"
          style={
            {
              '--tg-opacity': settings.giftOpacity,
              transform: settings.giftOffset ? `translateY(${unitSize(settings.giftOffset)})` : undefined,
            } as CSSProperties
          }
        >
          <i className="tg-rays" />
          <i className="tg-halo" />
          {preset.id === 'stage' && <i className="tg-podium" />}
          <FlipCard key={`${arrival} ${isStreak}`} user={user} flips={settings.flips && !idle && !waiting}>
            <GiftArt record={record} settings={settings} packed={packed} preview={preview} paused={waiting} />
          </FlipCard>
          {bursts && <TopGiftBurst key={arrival} />}
        </div>
      )}
      <TopGiftLine line="username" look={username} preset={preset.id} text={user.name} />
      {settings.showGiftValue && (preview || !idle) && (
        <TopGiftLine
          line="counter"
          look={counter}
          preset={preset.id}
          text={isStreak ? `×${formatNumber(count)}` : coins}
        >
          {!isStreak && (
            <>
              <CoinIcon className="tg-coin" />
              <span className="tg-word" dir="auto">
                {wordBeside(coins, wordAfter(coins, settings.coinsWord), fontFamily, width / counter.size)}
              </span>
            </>
          )}
        </TopGiftLine>
      )}
    </div>
  );
}
