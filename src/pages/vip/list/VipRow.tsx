/*
 * Draws one entrance as a list item: a wide button that opens the editor, a switch, and four small
 * tools. Rows keep no state of their own. Editing, copying and testing go up to the page through
 * `VipActions`, while switching and deleting call `vipList` directly. The small components below
 * read a few fields each and put a warning where the clip, the phrase or a visible place is
 * lacking.
 */
import { memo } from 'react';
import { IconButton } from '@/core/kit/controls/IconButton';
import { Switch } from '@/core/kit/controls/Switch';
import { Icon } from '@/core/kit/drawings/Icon';
import { useMediaLibrary } from '@/core/media/library';
import { MediaThumb } from '@/core/media/MediaThumb';
import { mediaKindOf } from '@/core/media/rules';
import type { VipEntry } from '@/core/model/data/appData';
import type { MediaFile } from '@/core/model/media/media';
import { isolateText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import { type PlaceStatus, placeStatusText } from '@/core/model/viewers/vipRules';
import {
  placeShortLabel,
  textDirection,
  vipFrequencyInfo,
  vipLabel,
  vipTriggerInfo,
} from '@/core/model/viewers/vipTexts';
import { deleteVip, rowId, switchVip } from '../vipList';

/** What a row asks of the page. */
export interface VipActions {
  /**
   * The handlers take the entrance as an argument, so the same three functions serve all rows. A
   * new function made for each row would defeat the `memo` on `VipRow`.
   */
  onEdit: (vip: VipEntry) => void;
  onCopy: (vip: VipEntry) => void;
  onTest: (vip: VipEntry) => void;
}

interface VipRowProps extends VipActions {
  vip: VipEntry;
  /** Where the library has its clip. */
  file: MediaFile | undefined;
  /** The clip isn't there any more, or not yet. */
  gone: boolean;
  /**
   * Status of the place that `vip.screen` names, looked up by the parent.
   */
  place: PlaceStatus;
}

/** One entrance: what sets it off, what it shows and where. */
export const VipRow = memo(function VipRow({ vip, file, gone, place, onEdit, onCopy, onTest }: VipRowProps) {
  const label = vipLabel(vip);
  // For the sentence in the switch's label. The heading shows the plain label instead and leaves
  // its direction to `dir="auto"`.
  const inText = isolateText(label);
  return (
    <li className="vip-row" id={rowId(vip.id)} data-off={vip.enabled ? undefined : ''}>
      <button type="button" className="vip-row-main sr-place" onClick={() => onEdit(vip)}>
        <span className="sr-only">{translate('ערוך')}</span>
        <Clip vip={vip} file={file} gone={gone} />
        <span className="vip-row-text">
          <strong className="cut" dir="auto">
            {label}
          </strong>
          <span className="vip-row-when">
            <Trigger vip={vip} />
            {gone && <ClipGone url={vip.media} />}
            {!vip.media && !vip.message.trim() && <Warning>{translate('אין קליפ וטקסט')}</Warning>}
          </span>
        </span>
        <Place screen={vip.screen} status={place} />
        <span className="vip-row-often">{vipFrequencyInfo()[vip.frequency].name}</span>
      </button>
      <Switch
        label={translate('הכניסה פעילה: {0}', inText)}
        checked={vip.enabled}
        onChange={enabled => void switchVip(vip, enabled)}
      />
      <span className="vip-row-tools">
        <IconButton icon="play" size="sm" label={translate('נסה עכשיו')} onClick={() => onTest(vip)} />
        <IconButton icon="edit" size="sm" label={translate('ערוך')} onClick={() => onEdit(vip)} />
        <IconButton icon="copyPlus" size="sm" label={translate('שכפל')} onClick={() => onCopy(vip)} />
        <IconButton icon="trash" size="sm" label={translate('מחק')} onClick={() => void deleteVip(vip)} />
      </span>
    </li>
  );
});

/** After a backup was restored on another computer, nobody has deleted it: it is still to be copied. */
function ClipGone({ url }: { url: string }) {
  // Only the presence of the url as a key counts, not the value stored under it. A url that isn't
  // listed gets the wording for a deleted clip.
  const { missing } = useMediaLibrary();
  return (
    <Warning>
      {url in missing ? translate('הקליפ לא נמצא במחשב הזה') : translate('הקליפ נמחק מהספרייה')}
    </Warning>
  );
}

const Warning = ({ children }: { children: string }) => (
  <span className="vip-warning">
    <Icon name="warn" size={14} />
    {children}
  </span>
);

function Clip({ vip: { media, message }, file, gone }: Pick<VipRowProps, 'vip' | 'file' | 'gone'>) {
  // Without a clip the icon tells whether a message is left to show. A message of spaces counts as
  // empty, by the same `trim` that decides on the warning in the row, so the two agree.
  if (!media)
    return (
      <span className="vip-row-textonly">
        <Icon name={message.trim() ? 'chat' : 'warn'} size={20} />
      </span>
    );
  // The library's file gives the kind, and the url is the fallback when there is no file. For a
  // gone clip no kind is passed at all, even though the url could still suggest one.
  return (
    <span data-tip={file?.name}>
      <MediaThumb
        url={media}
        kind={gone ? undefined : (file?.kind ?? mediaKindOf(media))}
        seed={file?.file ?? media}
        size="sm"
        hoverPlay
        showDuration={false}
      />
    </span>
  );
}

function Trigger({ vip: { trigger, command } }: { vip: VipEntry }) {
  const { icon, name } = vipTriggerInfo()[trigger];
  // A phrase of nothing but spaces counts as missing. Other triggers don't need one, so an empty
  // `command` gives no warning there.
  if (trigger === 'command' && !command.trim()) return <Warning>{translate('משפט חסר')}</Warning>;
  return (
    <span className="vip-row-trigger">
      <Icon name={icon} size={14} />
      {trigger === 'command' ? (
        <>
          {translate('כותב')}
          <span className="badge vip-phrase" dir={textDirection(command)}>
            <span className="cut">{command.trim()}</span>
          </span>
        </>
      ) : (
        name
      )}
    </span>
  );
}

function Place({ screen, status }: { screen: number; status: PlaceStatus }) {
  // Any other status swaps the icon for a warning and gives the reason twice: as a tip and as text
  // for screen readers. A visible place 0 gets the star, the others the monitor.
  const isShown = status === 'ok';
  return (
    <span
      className={isShown ? 'vip-row-place' : 'vip-row-place vip-warning sr-place'}
      data-tip={isShown ? undefined : placeStatusText(status)}
    >
      <Icon name={isShown ? (screen === 0 ? 'star' : 'monitor') : 'warn'} size={14} />
      {placeShortLabel(screen)}
      {!isShown && <span className="sr-only">{placeStatusText(status)}</span>}
    </span>
  );
}
