/*
 * Holds what the giveaway card shows in its phases: an invitation to open, the entrants while it
 * is open or closed, and the winners after a draw. These components keep no state and draw what
 * they are given; Ready starts a giveaway through the shared ops, and Entrants can copy an
 * invitation for the chat. withoutPrize is also used by the buttons, so the text about who is left
 * and the disabled draw button agree.
 */
import { Button } from '@/core/kit/controls/Button';
import { copyText } from '@/core/kit/controls/copyText';
import { Avatar } from '@/core/kit/drawings/Avatar';
import { Icon } from '@/core/kit/drawings/Icon';
import { ViewerName } from '@/core/kit/ViewerName';
import { toast } from '@/core/kit/windows/toast';
import type { GiveawayState } from '@/core/model/live/live';
import { isolateLtr } from '@/core/model/text/isolateLtr';
import { formatHe } from '@/core/model/text/numbers';
import { translate, wordAfter } from '@/core/model/text/translate';
import type { GiveawayOps } from './useGiveawayOps';

/**
 * The direction is set because in right-to-left text the "!" of "!join" would otherwise jump to
 * the other end of the word.
 */
const Keyword = ({ text }: { text: string }) => (
  <b className="gv-keyword" dir="ltr">
    {text}
  </b>
);

/** Before a giveaway. */
export const Ready = ({ keyword, ops }: { keyword: string; ops: GiveawayOps }) => (
  <div className="gv-stage">
    <Icon name="gift" size={40} />
    <h3>{translate('מוכן להגרלה')}</h3>
    <p className="muted">
      {translate('כשתפתח את ההרשמה, צופים שיכתבו')} <Keyword text={keyword} />{' '}
      {translate('בצ׳אט ייכנסו להגרלה. כל צופה נכנס פעם אחת.')}
    </p>
    <Button variant="primary" size="lg" icon="play" busy={ops.busy} onClick={() => void ops.open()}>
      {translate('פתח הרשמה')}
    </Button>
  </div>
);

async function copyInvitation(keyword: string): Promise<void> {
  // Plain text has no dir attribute, so isolateLtr has to keep the word in order inside the Hebrew
  // sentence.
  const copied = await copyText(translate('כתבו {0} בצ׳אט כדי להיכנס להגרלה!', isolateLtr(keyword)));
  if (copied) toast(translate('ההודעה הועתקה. הדבק אותה בצ׳אט של השידור'));
  else toast.error(translate('ההעתקה נכשלה'));
}

/** Who takes part so far. */
export function Entrants({ giveaway }: { giveaway: GiveawayState }) {
  // This keyword belongs to the running giveaway and may differ from the stored one, which already
  // holds the word for the next.
  const { open, keyword, entries, recent } = giveaway;
  // The invitation and the waiting line appear only while it is open. Once closed, the count
  // stays, along with the recent names if there are some.
  return (
    <div className="gv-stage">
      <p className="gv-count" aria-live="polite">
        <strong className="tabular">{formatHe(entries)}</strong>
        {entries === 1 ? translate('משתתף') : wordAfter(`${entries}`, translate('משתתפים'))}
      </p>
      {open && (
        <p className="row gv-invitation">
          <span>
            {translate('כתבו בצ׳אט')} <Keyword text={keyword} />
          </span>
          <Button size="sm" icon="copy" onClick={() => void copyInvitation(keyword)}>
            {translate('העתק הודעה לצ׳אט')}
          </Button>
        </p>
      )}
      {recent.length > 0 ? (
        <div className="gv-recent">
          <span className="small dim">{translate('נכנסו לאחרונה')}</span>
          <ul>
            {recent.map(({ id, name }) => (
              <li key={id}>
                <ViewerName name={name} />
              </li>
            ))}
          </ul>
        </div>
      ) : (
        open && (
          <p className="muted">
            {translate('מחכים לצופה הראשון שיכתוב')} <Keyword text={keyword} />…
          </p>
        )
      )}
    </div>
  );
}

/** Those who are still to win. */
export const withoutPrize = ({ entries, winners }: GiveawayState): number =>
  Math.max(0, entries - winners.length);

export function Winners({ giveaway }: { giveaway: GiveawayState }) {
  const { winners, entries } = giveaway;
  // Never below 0. With 12 entries and 2 winners it is 10; at 0 the last line says that everybody
  // has won.
  const left = withoutPrize(giveaway);
  // A winner without an id is keyed by position instead, and gets no @ line.
  return (
    <div className="gv-stage">
      <span className="small dim">{winners.length > 1 ? translate('הזוכים') : translate('הזוכה')}</span>
      <ol className="gv-winners">
        {winners.map(({ id, name, avatar }, index) => (
          <li key={id || index}>
            <span className="gv-place tabular">{index + 1}</span>
            <Avatar src={avatar} name={name} size={44} />
            <span className="gv-winner">
              <ViewerName name={name} />
              {id && (
                <span className="small dim cut" dir="ltr">
                  @{id}
                </span>
              )}
            </span>
            <Icon name="trophy" size={20} />
          </li>
        ))}
      </ol>
      <p className="muted">
        {left > 0
          ? translate('מתוך {0} משתתפים. נשארו {1} שעוד לא זכו.', formatHe(entries), formatHe(left))
          : translate('מתוך {0} משתתפים. כל המשתתפים כבר זכו.', formatHe(entries))}
      </p>
    </div>
  );
}
