import { Fragment } from 'react';
import { CoinIcon } from '@/overlay/art/CoinIcon';

/** A text whose coin is drawn: Windows 10 has none among its emojis, and shows an empty box. */
export const CoinText = ({ text }: { text: string }) =>
  text.split('🪙').map((part, index) => (
    <Fragment key={index}>
      {index > 0 && <CoinIcon />}
      {part}
    </Fragment>
  ));
