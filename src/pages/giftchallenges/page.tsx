/*
 * Puts the gift challenges page together: a strip with counts, the cards of the two shared links,
 * one card for each challenge, and the dialogs for editing and designing. Settings come from the
 * stored data, progress from the live figures, and the two meet by challenge id. The figures are
 * calmed first, and everything below draws from the calmed ones, so the previews and the cards
 * show the same state. Which dialog is open is the page's own state; actions on the list go to the
 * functions in challenges.
 */
import { useCallback, useMemo, useState } from 'react';
import type { OpenEntry } from '@/core/forms/useEntryDraft';
import { useOpenEntry } from '@/core/forms/useOpenEntry';
import { Button } from '@/core/kit/controls/Button';
import { IconButton } from '@/core/kit/controls/IconButton';
import { Icon } from '@/core/kit/drawings/Icon';
import { PageHeader } from '@/core/kit/PageHeader';
import { toast } from '@/core/kit/windows/toast';
import { type GiftChallengeConfig, maxChallenges } from '@/core/model/challenges/giftChallenges';
import { translate } from '@/core/model/text/translate';
import type { PageProps } from '@/dashboard/pageContract';
import { LinkCard } from '@/overlay/editing/linkCard/LinkCard';
import { useGifts } from '@/overlay/gifts';
import { useStable } from '@/overlay/stage/useStable';
import { useCalm } from '@/overlay/time/useCalm';
import { GiftChallengeCard } from './card/GiftChallengeCard';
import { resetAllChallenges, spreadDesign, switchReset } from './challenges';
import { GiftChallengeEditor } from './editor/GiftChallengeEditor';
import { LinkDesignDialog } from './LinkDesignDialog';
import './giftchallenges.css';
import { LabeledSwitch } from './LabeledSwitch';
import { challengeKey, newGiftChallenge } from './rules';

/**
 * In milliseconds, the pace handed to useCalm for the live figures.
 */
const calmMs = 600;

/**
 * Shared by the toast and the card for adding, so both name the same limit.
 */
const fullText = () => translate('אפשר עד {0} אתגרים. מחק אחד כדי להוסיף חדש.', maxChallenges);

/** Goals that gifts fill: each with a link of its own, and two links for all of them. */
export default function GiftChallenges({ live, data, client }: PageProps<'giftchallenges'>) {
  // Settings only; how far a challenge has come is in the live figures.
  const { items, resetOnNewStream } = data.giftChallenges;
  const { links } = live.presence;
  const { gifts } = useGifts();
  const [opened, open] = useOpenEntry<OpenEntry<GiftChallengeConfig>>('giftChallenge');
  // Holds the challenge whose link is being designed, or null while that dialog is closed.
  const [designed, design] = useState<GiftChallengeConfig | null>(null);
  // On a busy stream the figures come several times a second, for two dozen previews. Only what has moved is drawn.
  const sent = useCalm(useStable(live.stats.giftChallenges), calmMs);
  // Before the first figures arrive sent is undefined and this is an empty map, so lookups give
  // undefined and the cards get no view.
  const views = useMemo(() => new Map(sent?.map(view => [view.id, view])), [sent]);

  // A challenge without figures yet counts as active if it is enabled. Of three enabled ones with
  // one done, the strip says 2.
  const active = items.filter(({ id, enabled }) => enabled && !views.get(id)?.done).length;
  const isFull = items.length >= maxChallenges;
  const add = () => {
    // The button in the header stays clickable when the list is full, so the click has to be
    // answered with the reason. The card at the end is disabled instead and shows the same text.
    if (isFull) toast.error(fullText());
    else open({ entry: newGiftChallenge(items, gifts) });
  };
  // Kept the same between renders, as is spreadFrom below while the items don't change, so new
  // figures alone don't hand the cards new callbacks.
  const edit = useCallback((entry: GiftChallengeConfig) => open({ entry }), [open]);
  // Depends on items because the targets of the copy are worked out from them; a stale list would
  // miss challenges added since.
  const spreadFrom = useCallback((key: string) => void spreadDesign(key, items), [items]);
  const spreadButton = (key: string) => (
    <IconButton
      size="sm"
      icon="layers"
      label={translate('העיצוב הזה לכל לינקי האתגרים')}
      onClick={() => spreadFrom(key)}
    />
  );
  // The page's props with the raw figures replaced by the calmed ones. Passing live itself to a
  // link card or the design dialog would bring back the full rate of updates.
  const page = { live: { ...live, stats: { ...live.stats, giftChallenges: sent } }, data, client };

  return (
    <div className="page">
      <PageHeader
        icon="gift"
        title={translate('אתגרי מתנות')}
        description={translate(
          'כל אתגר סופר מתנה אחת, או את כל המתנות, עד יעד. לכל אתגר לינק משלו לשידור, ויש גם לינק שמחליף ביניהם ולינק שמציג את כולם בשורה.',
        )}
        actions={
          <>
            <Button
              variant="ghost"
              icon="refresh"
              disabled={items.length === 0}
              onClick={() => void resetAllChallenges()}
            >
              {translate('איפוס הכל')}
            </Button>
            <Button variant="primary" icon="plus" onClick={add}>
              {translate('אתגר חדש')}
            </Button>
          </>
        }
      />
      <div className="gch-strip">
        <b>{translate('{0} אתגרים', items.length)}</b>
        <span>
          <i className="gch-dot own-colors" data-lit={active > 0 ? '' : undefined} />
          <b>{translate('{0} פעילים', active)}</b>
        </span>
        <LabeledSwitch
          label={translate('איפוס בכל שידור חדש')}
          checked={resetOnNewStream}
          onChange={on => void switchReset(on)}
        />
      </div>

      <section className="stack">
        <h2>{translate('כל האתגרים בלינק אחד')}</h2>
        <div className="grid">
          <LinkCard
            {...page}
            linkKey="gc-rotator"
            title={translate('מתחלפים')}
            icon="replay"
            height={260}
            extra={spreadButton('gc-rotator')}
          />
          <LinkCard
            {...page}
            linkKey="gc-bar"
            title={translate('כולם בשורה')}
            icon="list"
            height={140}
            extra={spreadButton('gc-bar')}
          />
        </div>
      </section>

      <section className="stack">
        <h2>{translate('האתגרים')}</h2>
        <div className="gch-cards own-layer">
          {items.map((challenge, index) => (
            <GiftChallengeCard
              key={challenge.id}
              challenge={challenge}
              view={views.get(challenge.id)}
              index={index}
              count={items.length}
              links={data.links}
              isOpen={(links[challengeKey(challenge.id)] ?? 0) > 0}
              client={client}
              onEdit={edit}
              onDesign={design}
              onSpread={spreadFrom}
            />
          ))}
          <button type="button" className="gch-new" disabled={isFull} onClick={add}>
            <Icon name="plus" size={24} />
            <b>{translate('אתגר חדש')}</b>
            <span>{isFull ? fullText() : translate('בוחרים מתנה, קובעים יעד, ומקבלים לינק לשידור.')}</span>
          </button>
        </div>
      </section>

      {opened && (
        <GiftChallengeEditor
          key={opened.entry.id}
          opened={opened}
          all={items}
          gifts={gifts}
          onClose={() => open(null)}
        />
      )}
      {designed && (
        <LinkDesignDialog key={designed.id} {...page} challenge={designed} onClose={() => design(null)} />
      )}
    </div>
  );
}
