/*
 * Draws the buttons at the foot of a challenge's card. Copying, the demo, reset and delete call
 * shared functions directly, while editing, designing and spreading the design go up to the card's
 * owner through callbacks.
 */
import { useEffect, useState } from 'react';
import { Button } from '@/core/kit/controls/Button';
import { IconButton } from '@/core/kit/controls/IconButton';
import { copyWidgetLink } from '@/core/links/copyWidgetLink';
import { translate } from '@/core/model/text/translate';
import { sendDemo } from '@/overlay/editing/testRequests';
import { deleteChallenge, resetChallenge } from '../challenges';
import { challengeKey } from '../rules';
import type { GiftChallengeCardProps } from './GiftChallengeCard';

const copiedMs = 2000;

export function CardActions({
  challenge,
  view,
  links,
  onEdit,
  onDesign,
  onSpread,
}: Omit<GiftChallengeCardProps, 'client' | 'isOpen'>) {
  const linkKey = challengeKey(challenge.id);
  // When the link was last copied, or 0 when the check mark is off. A time instead of a flag makes
  // a second copy a new value, so the effect starts its 2000 ms afresh: copied at 1000 and again
  // at 2500, the mark stays until 4500.
  const [copiedAt, setCopiedAt] = useState(0);
  useEffect(() => {
    if (!copiedAt) return;
    const timer = setTimeout(() => setCopiedAt(0), copiedMs);
    // Drops the timer of an earlier copy, which would otherwise end the newer mark too soon, and
    // the pending one when the card goes.
    return () => clearTimeout(timer);
  }, [copiedAt]);
  const copy = async () => {
    if (await copyWidgetLink(linkKey)) setCopiedAt(Date.now());
  };
  return (
    <footer className="gch-actions">
      <Button size="sm" variant="primary" icon={copiedAt ? 'check' : 'copy'} onClick={() => void copy()}>
        {copiedAt ? translate('הועתק') : translate('העתק לינק')}
      </Button>
      <Button size="sm" icon="edit" onClick={() => onEdit(challenge)}>
        {translate('עריכה')}
      </Button>
      <Button size="sm" icon="sparkle" onClick={() => onDesign(challenge)}>
        {translate('עיצוב')}
      </Button>
      <span className="gch-tools">
        <IconButton
          size="sm"
          icon="play"
          label={translate('בדוק את חגיגת ההשלמה בשידור')}
          onClick={() => void sendDemo(linkKey)}
        />
        <IconButton
          size="sm"
          icon="layers"
          label={translate('העיצוב הזה לכל לינקי האתגרים')}
          onClick={() => onSpread(linkKey)}
        />
        <IconButton
          size="sm"
          icon="refresh"
          label={translate('איפוס ל-0')}
          onClick={() => void resetChallenge(challenge, view)}
        />
        <IconButton
          size="sm"
          icon="trash"
          label={translate('מחק')}
          onClick={() => void deleteChallenge(challenge, links)}
        />
      </span>
    </footer>
  );
}
