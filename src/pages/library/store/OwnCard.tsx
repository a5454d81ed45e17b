/*
 * Draws a store item that is backed by a file of the streamer's own. What is read comes from the
 * item, such as its name and category, while the picture, the length and the url come from the
 * file. Clicking the preview opens a dialog with the full clip, and both the card and the dialog
 * can hand the file to an automation.
 */
import { useState } from 'react';
import { Button } from '@/core/kit/controls/Button';
import { Dialog } from '@/core/kit/windows/Dialog';
import { sendMediaToAutomations } from '@/core/links/automationsHandover';
import { FileName } from '@/core/media/FileName';
import { MediaThumb } from '@/core/media/MediaThumb';
import type { MediaFile, ShopItem } from '@/core/model/media/media';
import { translate } from '@/core/model/text/translate';
import { Clip, LengthTag } from '../Clip';

/** A file of the streamer's that stands in the store. */
export function OwnCard({ item, file }: { item: ShopItem; file: MediaFile }) {
  // The name given in the store, which may differ from the file's own. An item without a category
  // shows the clip's length in that place.
  const { name, category } = item;
  const [open, setOpen] = useState(false);
  // Shared by the button on the card and the one in the dialog, so both send the same url under
  // the store name.
  const use = () => sendMediaToAutomations(file.url, name);
  return (
    <article className="library-card">
      <button
        type="button"
        className="library-preview"
        aria-label={translate('תצוגה מקדימה: {0}', name)}
        onClick={() => setOpen(true)}
      >
        <MediaThumb
          url={file.url}
          kind={file.kind}
          seed={file.file}
          size="lg"
          hoverPlay
          showDuration={false}
        />
        <span className="badge library-mark">{translate('שלי')}</span>
      </button>
      <strong className="cut" dir="auto" data-tip={name}>
        <FileName name={name} />
      </strong>
      {category ? <span className="muted small">{translate(category)}</span> : <LengthTag {...file} />}
      <Button size="sm" icon="onward" onClick={use}>
        {translate('השתמש')}
      </Button>
      {open && (
        <Dialog
          size="wide"
          title={
            <bdi>
              <FileName name={name} />
            </bdi>
          }
          onClose={() => setOpen(false)}
          footer={
            <Button variant="primary" onClick={use}>
              {translate('השתמש באקשן')}
            </Button>
          }
        >
          <Clip {...file} />
        </Dialog>
      )}
    </article>
  );
}
