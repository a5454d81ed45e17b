/*
 * Shows one file of the streamer's library with its preview, state badge and actions. Clicking the
 * preview depends on the kind: sound plays or pauses in place through the shared preview player,
 * while images and videos go to onOpen. Offering to the store and opening are left to the parent
 * through callbacks, and handing the file to an automation is done here directly. The card holds
 * no state of its own.
 */
import { Button } from '@/core/kit/controls/Button';
import { IconButton } from '@/core/kit/controls/IconButton';
import { Icon } from '@/core/kit/drawings/Icon';
import { toast } from '@/core/kit/windows/toast';
import { sendMediaToAutomations } from '@/core/links/automationsHandover';
import { playPreview, stopPreview, usePreviewPlaying } from '@/core/media/clips/previewPlayer';
import { FileName } from '@/core/media/FileName';
import { MediaThumb } from '@/core/media/MediaThumb';
import { mediaKindLabels } from '@/core/media/mediaTexts';
import type { MediaFile } from '@/core/model/media/media';
import { translate } from '@/core/model/text/translate';
import { withCommas } from '@/core/model/text/withCommas';
import { LengthTag } from '../Clip';

interface FileCardProps {
  file: MediaFile;
  isNew: boolean;
  /**
   * Changes the look and text of the store button, not what it calls: onOffer runs either way, and
   * the page decides between adding the file and editing its item.
   */
  inShop: boolean;
  onOpen: () => void;
  onOffer: () => void;
}

export function FileCard({ file, isNew, inShop, onOpen, onOffer }: FileCardProps) {
  const { name, kind, url, folder, usedBy } = file;
  // Compared with the player's current url rather than kept per card, so the pause icon goes away
  // here once another sound takes over.
  const playing = usePreviewPlaying() === url;
  // For a sound, the same click starts and stops. Giving stopPreview this card's url names which
  // preview is meant.
  const look = () => {
    if (kind !== 'audio') onOpen();
    else if (playing) stopPreview(url);
    else playPreview(url);
  };
  // Serves as both the label of the info button and the text of its toast. With an empty usedBy
  // the button isn't drawn, so the text isn't shown.
  const uses = translate('בשימוש ב: {0}', withCommas(usedBy));
  return (
    <article className="library-card">
      <button
        type="button"
        className="library-preview"
        aria-label={translate('תצוגה מקדימה: {0}', name)}
        onClick={look}
      >
        <MediaThumb url={url} kind={kind} seed={file.file} size="lg" hoverPlay showDuration={false} />
        {kind === 'audio' && (
          <span className="library-play">
            <Icon name={playing ? 'pause' : 'play'} size={22} />
          </span>
        )}
        <Badge isUsed={usedBy.length > 0} isNew={isNew}>
          {folder || mediaKindLabels()[kind]}
        </Badge>
      </button>
      <strong className="cut" dir="auto" data-tip={name}>
        <FileName name={name} />
      </strong>
      <LengthTag url={url} kind={kind} />
      <div className="row library-actions">
        {usedBy.length > 0 && <IconButton size="sm" icon="info" label={uses} onClick={() => toast(uses)} />}
        {kind !== 'audio' && (
          <Button
            size="sm"
            variant={inShop ? 'ghost' : 'secondary'}
            icon={inShop ? 'check' : 'plus'}
            // The second half of a double click would open what the first has put into the store.
            onClick={({ detail }) => detail < 2 && onOffer()}
          >
            {inShop ? translate('בחנות') : translate('הוסף לחנות')}
          </Button>
        )}
        <Button size="sm" icon="onward" onClick={() => sendMediaToAutomations(url, name)}>
          {translate('השתמש')}
        </Button>
      </div>
    </article>
  );
}

/**
 * One badge at most, by rank: in use, then new, then the folder or kind given as children. A file
 * that is two days old and already used by an action reads as in use, not as new.
 */
function Badge({ isUsed, isNew, children }: { isUsed: boolean; isNew: boolean; children: string }) {
  if (isUsed) return <span className="badge badge-ok library-mark">{translate('בשימוש')}</span>;
  if (isNew) return <span className="badge badge-accent library-mark">{translate('חדש')}</span>;
  return (
    <span className="badge library-mark">
      <bdi className="cut">{children}</bdi>
    </span>
  );
}
