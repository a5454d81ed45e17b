/*
 * Draws the studio's header: the profile menu, the switch of orientation, the light that tells
 * whether the link is open, the link itself and the instructions for it. It keeps no state of its
 * own; choices go up through callbacks and come back as props. Two links can be copied here: the
 * main one through onCopy, which the page provides, and one bound to the current profile, which is
 * built and copied below. Orientation changes both, and the resolution in the instructions with
 * them.
 */
import { overlayUrl, sceneOverlayUrl } from '@/core/host/api';
import { Button } from '@/core/kit/controls/Button';
import { copyText } from '@/core/kit/controls/copyText';
import { IconButton } from '@/core/kit/controls/IconButton';
import { Segmented } from '@/core/kit/controls/Segmented';
import { toast } from '@/core/kit/windows/toast';
import type { Profile } from '@/core/model/data/appData';
import { isolateText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import type { Orientation } from '@/core/model/widgets/widget';
import { Popover } from '@/core/studio/Popover';
import type { StudioHeaderProps } from '../contract';
import { ProfileMenu } from '../profiles/ProfileMenu';
import { LinkHowTo } from './LinkHowTo';
import { LinkTally } from './LinkTally';
import './StudioHeader.css';

/** Brings the layout into the stream: what is on air, the address that shows it, and whether somebody does. */
export function StudioHeader({
  orientation,
  onOrientation,
  presence,
  onCopy,
  ...profiles
}: StudioHeaderProps) {
  // What is left of the props is what ProfileMenu takes, and goes there whole. A new prop of the
  // header that the menu shouldn't get has to be named in the parameters above.
  const { profile } = profiles;
  // The field holds it unchanged, so that selecting and copying by hand gives a working address.
  // Only the tip gets a zero-width space after each slash, where a line may break.
  const address = overlayUrl(orientation);
  return (
    <header className="studio-head">
      <h1>{translate('מסך לייב')}</h1>
      <ProfileMenu {...profiles} />
      <Segmented
        label={translate('כיוון המסך')}
        value={orientation}
        options={[
          ['portrait', translate('לאורך 9:16')],
          ['landscape', translate('לרוחב 16:9')],
        ]}
        onChange={onOrientation}
      />
      <LinkTally presence={presence} />
      <div className="studio-link">
        <span className="studio-address">
          <input
            className="input"
            type="text"
            dir="ltr"
            readOnly
            value={address}
            // A longer one goes on in the next line with a whole part.
            data-tip={address.replaceAll('/', '/\u200b')}
            data-tip-pos="below"
            aria-label={translate(orientation === 'portrait' ? 'הלינק לשידור לאורך' : 'הלינק לשידור לרוחב')}
            onFocus={event => event.currentTarget.select()}
            onClick={event => event.currentTarget.select()}
          />
        </span>
        <Button variant="primary" icon="copy" onClick={onCopy}>
          {translate('העתק לינק')}
        </Button>
        <IconButton
          variant="secondary"
          icon="link"
          tipBelow
          label={translate(
            'העתק לינק קבוע לפרופיל "{0}" (מציג תמיד אותו, גם כשפרופיל אחר בשידור)',
            isolateText(profile.name),
          )}
          onClick={() => void copyProfileLink(orientation, profile)}
        />
      </div>
      <Popover
        label={translate('איך מוסיפים את הלינק')}
        align="end"
        panelClass="link-howto"
        trigger={({ open, toggle }) => (
          <Button variant="ghost" icon="help" aria-haspopup="dialog" aria-expanded={open} onClick={toggle}>
            {translate(open ? 'סגור' : 'איך מוסיפים?')}
          </Button>
        )}
      >
        {() => <LinkHowTo orientation={orientation} presence={presence} />}
      </Popover>
    </header>
  );
}

/**
 * Uses the profile's id, so the link goes on showing this profile when another one is on air; the
 * name serves only the message.
 */
async function copyProfileLink(orientation: Orientation, { id, name }: Profile): Promise<void> {
  // Waits for the clipboard before telling anything, and says so when copying didn't work. The
  // name is isolated because its writing direction may differ from that of the sentence around it.
  if (await copyText(sceneOverlayUrl(orientation, id)))
    toast(translate('הלינק של הסצנה "{0}" הועתק', isolateText(name)));
  else toast.error(translate('ההעתקה נכשלה'));
}
