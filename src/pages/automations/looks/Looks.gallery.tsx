/*
 * Stages for trying the two look dialogs by themselves, with what they saved printed beside the
 * button. The page's address picks the file, the dialog that starts open and the variant of the
 * designer. Saved values live in component state only, so a reload starts over.
 */
import { useState } from 'react';
import '@/core/kit/base.css';
import type { MediaFx } from '@/core/model/automations/screenLooks';
import { defaultActionOf, newProfile } from '@/core/model/data/newRecords';
import { faceOf } from '@/gallery/people';
import { LookDesigner } from './LookDesigner';
import { MediaFxDialog } from './MediaFxDialog';

/** `&file=/media/clip.mp4` takes a file of the running program's media library. */
const query = new URLSearchParams(location.search);
/**
 * The part after "#" isn't sent in a request, but it makes the address end in ".png" for code that
 * reads the extension from it.
 */
const file = query.get('file') ?? `${faceOf(190)}#.png`;
const isAsked = (dialog: string) => query.get('dialog') === dialog;

export function Effects() {
  // The address decides only the first state; after that the button and the dialog do.
  const [open, setOpen] = useState(isAsked('effects'));
  // Undefined until a look is saved, and again after a plain one is, which leaves the printed line
  // empty.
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
            // The saved look comes back as `fx` at the next opening, so a second edit continues
            // from the first.
            setFx(next);
            setOpen(false);
          }}
          onClose={() => setOpen(false)}
        />
      )}
    </div>
  );
}

const step = { ...defaultActionOf('media'), url: file, duration: 0, text: '' };

export function Designer() {
  const [open, setOpen] = useState(isAsked('designer'));
  const [overlay, setOverlay] = useState({ avatar: true, name: true, gift: true, delay: 3 });
  const [text, setText] = useState('');
  // Only the presence of `text` and `bare` counts, not their values: `&text` turns the step into
  // an alert, `&bare` leaves the designer without widgets.
  return (
    <div className="row" style={{ padding: 24 }}>
      <button type="button" className="btn" onClick={() => setOpen(true)}>
        Designer
      </button>
      <code>{JSON.stringify([overlay, text])}</code>
      {open && (
        <LookDesigner
          overlay={overlay}
          text={text}
          step={query.has('text') ? { ...step, type: 'alert' } : step}
          isGift
          widgets={query.has('bare') ? [] : newProfile('Live').widgets}
          orientation="landscape"
          viewer={{ name: 'שם הצופה', avatar: '' }}
          styles={[]}
          onSave={(next, message) => {
            setOverlay(next);
            setText(message);
            setOpen(false);
          }}
          onClose={() => setOpen(false)}
        />
      )}
    </div>
  );
}
