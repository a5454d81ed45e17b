/*
 * Builds the footer's hint from two independent halves, the join command and the skip gift. The
 * board renders it only when at least one of them applies.
 */
import { translateRich } from '@/core/language/translator';
import { translate } from '@/core/model/text/translate';
import { ChatHint } from '@/overlay/party/ChatHint';
import { ChatKey } from '@/overlay/party/ChatKey';
import { GiftImage } from '@/overlay/party/GiftImage';
import type { QueueSetup } from '../rules';

interface QueueHintProps {
  setup: QueueSetup;
  /**
   * Governs the first half only: in a full queue the gift still shows, since those who wait can
   * get ahead.
   */
  mayJoin: boolean;
}

/** How to get in while that is possible, and which gift leads to the front. */
export const QueueHint = ({ setup: { join, skipGift, skipGiftImage }, mayJoin }: QueueHintProps) => (
  <ChatHint>
    {mayJoin && translateRich('כתבו {0} כדי להיכנס', <ChatKey>{join}</ChatKey>)}
    {skipGift && (
      <span className="qu-skip">
        {translate('דילוג:')}{' '}
        <GiftImage name={skipGift} image={skipGiftImage} size={11} standIn={<bdi>{skipGift}</bdi>} />
      </span>
    )}
  </ChatHint>
);
