/*
 * Draws an animation from the cloud store, with a preview that comes through the host's own API.
 * Using it is a request of its own: the host answers with a url, and that one goes to the
 * automations, not the preview's. Images are shown as they are, and other kinds as a silent
 * looping video that runs while it is in view.
 */
import { useEffect, useRef, useState } from 'react';
import { isAway } from '@/core/desktop/desktop';
import { api } from '@/core/host/api';
import { Button } from '@/core/kit/controls/Button';
import { Dialog } from '@/core/kit/windows/Dialog';
import { toast } from '@/core/kit/windows/toast';
import { sendMediaToAutomations } from '@/core/links/automationsHandover';
import type { CloudStoreItem } from '@/core/model/service/cloudConfigSchema';
import { translate } from '@/core/model/text/translate';
import { Clip } from '../Clip';

/** An animation of the maker. */
export function StoreCard({ item }: { item: CloudStoreItem }) {
  const { id, name, category, kind } = item;
  const [open, setOpen] = useState(false);
  const [busy, setBusy] = useState(false);
  // Set when the image fails to load and not reset afterwards. It takes the broken image off the
  // card and leaves the badge.
  const [broken, setBroken] = useState(false);
  // Encoded so that an id stays one segment of the path: "a/b" becomes "a%2Fb".
  const preview = `/api/cloud/preview/${encodeURIComponent(id)}`;

  const use = async () => {
    setBusy(true);
    // Success needs both ok and a url. Otherwise the host's message is shown, or a general one if
    // it is empty.
    const { ok, url, message } = await api.cloudUse(id);
    setBusy(false);
    if (ok && url) sendMediaToAutomations(url, name);
    else toast.error(message || translate('ההורדה נכשלה. נסה שוב.'));
  };

  return (
    <article className="library-card">
      <button
        type="button"
        className="library-preview"
        aria-label={translate('תצוגה מקדימה: {0}', name)}
        onClick={() => setOpen(true)}
      >
        {kind === 'image' ? (
          !broken && (
            <img src={preview} alt="" loading="lazy" draggable={false} onError={() => setBroken(true)} />
          )
        ) : (
          <PlayingInSight src={preview} />
        )}
        {/* untranslated: the product's name */}
        <span className="badge library-mark">TAVRO</span>
      </button>
      <strong className="cut" dir="auto" data-tip={name}>
        {name}
      </strong>
      <span className="muted small">{translate(category)}</span>
      <Button size="sm" icon="onward" busy={busy} onClick={() => void use()}>
        {translate('השתמש')}
      </Button>
      {open && (
        <Dialog size="wide" title={name} onClose={() => setOpen(false)}>
          <Clip kind={kind} url={preview} name={name} />
        </Dialog>
      )}
    </article>
  );
}

/** Moves only while it can be seen. */
function PlayingInSight({ src }: { src: string }) {
  const video = useRef<HTMLVideoElement>(null);
  // Runs once per mount. A new src keeps the same video element, so the observer stays on the
  // right one.
  useEffect(() => {
    const element = video.current!;
    const observer = new IntersectionObserver(([entry]) => {
      // A video that comes into view is left still while isAway() holds. play() rejects when the
      // browser refuses it or a pause cuts it short, and the empty catch keeps that from surfacing
      // as an unhandled rejection.
      if (!entry?.isIntersecting) element.pause();
      else if (!isAway()) element.play().catch(() => {});
    });
    observer.observe(element);
    return () => observer.disconnect();
  }, []);
  // Browsers let muted video start without a click. Preloading just the metadata asks them not to
  // fetch whole clips for a full grid up front.
  return <video ref={video} src={src} muted loop playsInline preload="metadata" />;
}
