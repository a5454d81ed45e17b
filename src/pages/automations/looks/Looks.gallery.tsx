import { useState } from 'react';
import '@/core/kit/base.css';
import type { MediaFx } from '@/core/model/automations/screenLooks';
import { faceOf } from '@/gallery/people';
import { MediaFxDialog } from './MediaFxDialog';

/** `&file=/media/clip.mp4` takes a file of the running program's media library. */
const query = new URLSearchParams(location.search);
const file = query.get('file') ?? `${faceOf(190)}#.png`;
const isAsked = (dialog: string) => query.get('dialog') === dialog;

export function Effects() {
  const [open, setOpen] = useState(isAsked('effects'));
  const [fx, setFx] = useState<MediaFx>();
  return (
    <div className="row" style={{ padding: 24 }}>
      <button type="button" className="btn" onClick={() => setOpen(true)}>
        Effects
      </button>
      <code>{JSON.stringify(fx)}</code>
      {open && (
        <MediaFxDialog
          url={file}
          fx={fx}
          onSave={next => {
            setFx(next);
            setOpen(false);
          }}
          onClose={() => setOpen(false)}
        />
      )}
    </div>
  );
}
