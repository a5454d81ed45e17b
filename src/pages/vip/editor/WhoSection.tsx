/*
 * Draws the part of the entrance form that says whom it is for: the username, the display name and
 * the linked account. An entrance may carry a uid beside its handle, and the two can come to mean
 * different people when the handle is edited. The notice tells of that and offers to cut the link.
 */
import { TextField } from '@/core/forms/TextField';
import { Button } from '@/core/kit/controls/Button';
import { Icon } from '@/core/kit/drawings/Icon';
import { Notice } from '@/core/kit/Notice';
import type { VipEntry } from '@/core/model/data/appData';
import { translate } from '@/core/model/text/translate';
import { normalizeUsername } from '@/core/model/viewers/username';
import { vipHandleLabel } from '@/core/model/viewers/vipTexts';
import { longestVipName } from '../vipList';
import type { VipSectionProps } from './VipEditor';

interface WhoSectionProps extends VipSectionProps {
  /** As last saved. */
  stored: VipEntry;
  knownHandles: readonly string[];
}

/**
 * Limits what can be typed, with the @ counted.
 */
const longestHandle = 60;

export function WhoSection({ vip, edit, errors, warnings, stored, knownHandles }: WhoSectionProps) {
  // Taken from the saved entrance, since the draft's handle is the very thing being edited.
  const former = normalizeUsername(stored.handle);
  // All three must hold: there is a link, a name was saved before, and the name now differs. With
  // uid 6900, "dana" saved and "noa" typed, the notice appears; the button empties uid and it goes
  // away. Filling in a first handle brings no notice. Both names are normalized, so only a real
  // difference counts.
  const isSomebodyElse = vip.uid !== '' && former !== '' && normalizeUsername(vip.handle) !== former;
  // The cast to object lets the CSS variable through, which React's style type doesn't know.
  return (
    <section className="vip-section">
      <h3>{translate('מי')}</h3>
      <div className="fields" style={{ '--col': '220px' } as object}>
        <TextField
          label={translate('שם המשתמש ב-TikTok')}
          dir="ltr"
          placeholder="@username"
          maxLength={longestHandle}
          suggestions={knownHandles}
          value={vip.handle}
          onChange={handle => edit({ handle })}
          error={errors.handle}
          hint={warnings.handle}
        />
        <TextField
          label={translate('שם לתצוגה')}
          placeholder={translate('למשל: עדן רמה 50')}
          maxLength={longestVipName}
          value={vip.name}
          onChange={name => edit({ name })}
          hint={translate('כך תזהה את הכניסה ברשימה. מחליף את {שם} בטקסט על המסך.')}
        />
      </div>
      {vip.uid && (
        <p className="vip-account small muted">
          <Icon name="lock" size={14} />
          {translate('מזהה TikTok')} <code className="ltr">{vip.uid}</code>{' '}
          {translate('מהייבוא. הכניסה תמשיך לעבוד גם אם הצופה ישנה את שם המשתמש.')}
        </p>
      )}
      {isSomebodyElse && (
        <Notice kind="warn">
          {translate('הכניסה מקושרת לחשבון של')} <bdi className="ltr">{vipHandleLabel(stored)}</bdi>{' '}
          {translate('לפי המזהה שלו, אז היא תופעל גם אצלו. אם זה צופה אחר, נתק את המזהה.')}{' '}
          <Button size="sm" onClick={() => edit({ uid: '' })}>
            {translate('נתק את המזהה')}
          </Button>
        </Notice>
      )}
    </section>
  );
}
