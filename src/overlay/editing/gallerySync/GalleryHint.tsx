import { Card } from '@/core/kit/Card';
import { translate } from '@/core/model/text/translate';
import { GallerySyncRow } from './GallerySyncRow';
import { useGallerySync } from './useGallerySync';

const needsAttention = ['login', 'error', 'no-user'];

/** Stands on a page as long as the gift gallery can't be read from TikTok and the streamer can do something about it. */
export function GalleryHint() {
  const [status, refresh] = useGallerySync();
  if (!status || !needsAttention.includes(status.state)) return null;
  return (
    <Card icon="gift" title={translate('גלריית המתנות')}>
      <GallerySyncRow status={status} refresh={refresh} />
    </Card>
  );
}
