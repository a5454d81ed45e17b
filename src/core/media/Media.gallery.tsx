/*
 * Renders the media field and the library panel as samples to look at, outside the forms that use
 * them. Each field sample keeps its own address in state and prints it in its label, so that every
 * change can be seen.
 */
import { useState } from 'react';
import '../kit/base.css';
import { ConfirmHost } from '../kit/windows/ConfirmHost';
import { Toaster } from '../kit/windows/Toaster';
import { toast } from '../kit/windows/toast';
import { MediaField } from './MediaField';
import { MediaLibraryPanel } from './MediaLibraryPanel';
import type { MediaAccept } from './rules';

function Sample({ accept, start = '' }: { accept: MediaAccept; start?: string }) {
  const [value, setValue] = useState(start);
  return (
    <MediaField
      accept={accept}
      label={`${accept}: ${value || '—'}`}
      value={value}
      onChange={setValue}
      onError={toast.error}
    />
  );
}

/** Fields take real files of the server's library. */
export function Fields() {
  // Two samples start with an address: one under `/media/`, which shows as missing if the loaded
  // library lacks it, and one outside, which never does.
  return (
    <div className="page">
      <div className="grid">
        <Sample accept="visual" />
        <Sample accept="audio" />
        <Sample accept="any" />
        <Sample accept="audio" start="/media/gone.mp3" />
        <Sample accept="visual" start="/icon.png" />
      </div>
    </div>
  );
}

export function Library() {
  return (
    <>
      <div style={{ display: 'flex', height: 640 }}>
        <MediaLibraryPanel mode="manage" accept="any" />
      </div>
      <Toaster />
      <ConfirmHost />
    </>
  );
}
