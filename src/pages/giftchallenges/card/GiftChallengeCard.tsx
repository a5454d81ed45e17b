/*
 * Puts a challenge's preview, name, progress, switches and buttons into one card. The settings
 * come in challenge and the running figures in view, and the parts make do when view is absent.
 * The switches and arrows change the challenge directly by its id, while editing, designing and
 * spreading leave through callbacks. The card itself keeps no state, so a switch shows its new
 * position once the changed challenge comes back as a prop.
 */
import { memo } from 'react';
import { GiftThumb } from '@/core/forms/GiftThumb';
import { IconButton } from '@/core/kit/controls/IconButton';
import { Icon } from '@/core/kit/drawings/Icon';
import { StatusPill } from '@/core/kit/StatusPill';
import type { LiveClient } from '@/core/live/liveClient';
import type { GiftChallengeConfig, GiftChallengeView } from '@/core/model/challenges/giftChallenges';
import { isolateText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import type { WidgetRecord } from '@/core/model/widgets/widget';
import { challenges, moveChallenge } from '../challenges';
import { LabeledSwitch } from '../LabeledSwitch';
import { challengeDisplayName, challengeName, mechanicLabels } from '../rules';
import { CardActions } from './CardActions';
import { CardProgress } from './CardProgress';
import { ChallengePreview } from './ChallengePreview';
import './card.css';

export interface GiftChallengeCardProps {
  challenge: GiftChallengeConfig;
  /** Its figures; none before the host has told them. */
  view?: GiftChallengeView;
  /** Its place among all. */
  index: number;
  /**
   * Together with index it tells which card is last, where moving down is disabled.
   */
  count: number;
  /**
   * The records in which the preview looks up this challenge's own widget by its key.
   */
  links: WidgetRecord[];
  /** Its link is open in the streaming software. */
  isOpen: boolean;
  client: LiveClient;
  onEdit: (challenge: GiftChallengeConfig) => void;
  onDesign: (challenge: GiftChallengeConfig) => void;
  /**
   * Takes the key of the link whose design is to be spread, not the challenge's id.
   */
  onSpread: (linkKey: string) => void;
}

/** One challenge: how it looks on air, how far it is, and all that can be done with it. */
export const GiftChallengeCard = memo(function GiftChallengeCard(props: GiftChallengeCardProps) {
  // memo compares each prop by identity, so this runs again when the parent passes a new function
  // or array, even one with the same content. The callbacks and links have to stay the same
  // objects for the memo to save anything.
  const { challenge, view, index, count, links, isOpen, client } = props;
  const { id, enabled, inBar } = challenge;
  const name = challengeName(challenge);
  return (
    <article className="card gch-card" aria-label={name}>
      <div className="gch-preview">
        <ChallengePreview challenge={challenge} view={view} links={links} client={client} />
        <span
          className="gch-status"
          data-tip={translate(isOpen ? 'הלינק פתוח עכשיו בתוכנת השידור' : 'הלינק עוד לא פתוח בתוכנת השידור')}
        >
          <StatusPill kind={isOpen ? 'live' : 'idle'}>{translate(isOpen ? 'בשידור' : 'לא פתוח')}</StatusPill>
        </span>
      </div>
      <CardHead challenge={challenge} view={view} name={name} />
      <CardProgress challenge={challenge} view={view} />
      <div className="row">
        <LabeledSwitch
          label={translate('פעיל')}
          checked={enabled}
          onChange={on => void challenges.change(id, { enabled: on })}
        />
        <LabeledSwitch
          label={translate('בשורה')}
          tip={translate('מופיע בלינק המתחלפים ובשורה')}
          checked={inBar}
          onChange={on => void challenges.change(id, { inBar: on })}
        />
        <span className="gch-order">
          <IconButton
            size="sm"
            icon="up"
            label={translate('הזז קדימה')}
            disabled={index === 0}
            onClick={() => void moveChallenge(id, -1)}
          />
          <IconButton
            size="sm"
            icon="down"
            label={translate('הזז אחורה')}
            disabled={index === count - 1}
            onClick={() => void moveChallenge(id, 1)}
          />
        </span>
      </div>
      <CardActions {...props} />
    </article>
  );
});

/**
 * The badges show only what sets a challenge apart: a mechanic other than plain counting, a
 * mystery, and completions.
 */
function CardHead({
  challenge,
  view,
  name,
}: Pick<GiftChallengeCardProps, 'challenge' | 'view'> & { name: string }) {
  const { countBy, mechanic, mystery, onReached } = challenge;
  // With || an empty image in the view also falls back on the configured one. If both are empty, a
  // challenge counted in coins shows a coin, and any other still gets a GiftThumb.
  const image = view?.image || challenge.image;
  // 0 hides the badge, as it does before the figures arrive. When onReached is 'keep' the badge
  // says completed without a number; otherwise 3 completions read ×3.
  const completions = view?.completions ?? 0;
  return (
    <header className="gch-head">
      <span className="gch-gift">
        {image || countBy !== 'coins' ? (
          <GiftThumb image={image} size={36} />
        ) : (
          <Icon name="coin" size={28} />
        )}
      </span>
      <div className="gch-name">
        <bdi className="cut">{name}</bdi>
        <span className="small muted cut">
          {translate('לינק משלו · {0}', isolateText(challengeDisplayName(challenge)))}
        </span>
      </div>
      {mechanic !== 'count' && <span className="badge">{mechanicLabels()[mechanic].name}</span>}
      {mystery && <span className="badge badge-violet">?</span>}
      {completions > 0 && (
        <span className="badge badge-ok" data-tip={translate('כמה פעמים האתגר הושלם')}>
          {onReached === 'keep' ? translate('הושלם') : <span className="ltr">×{completions}</span>}
        </span>
      )}
    </header>
  );
}
