import { useState } from 'react';
import { Confetti } from '@/overlay/queues/Confetti';
import { AlertSparks } from './AlertSparks';
import { type AlertCard, isBigGift } from './rules';

interface AlertCelebrationProps {
  card: AlertCard;
  color: string;
  /** No other card covers it. */
  inFront: boolean;
}

/** What flies around a great gift. One that came behind another card has its moment when it can be seen. */
export function AlertCelebration({ card, color, inFront }: AlertCelebrationProps) {
  const [begun, setBegun] = useState(inFront);
  if (inFront && !begun) setBegun(true);
  if (!begun || !(isBigGift(card) || card.tier === 'epic')) return null;
  const isMythic = card.tier === 'mythic';
  return (
    <>
      <AlertSparks key={card.folds} count={isMythic ? 14 : 10} color={color} />
      {isMythic && <Confetti count={26} colors={[color, '#ffffff', '#ffd35c']} seed={card.id} spread={0.9} />}
    </>
  );
}
