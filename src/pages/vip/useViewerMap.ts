import { useEffect, useState } from 'react';
import { api } from '@/core/host/api';
import type { ViewerRecord } from '@/core/model/viewers/viewers';

/** Those who were active last, by their user names; nobody while the host doesn't answer. */
export function useViewerMap(): ReadonlyMap<string, ViewerRecord> {
  const [viewers, setViewers] = useState<ReadonlyMap<string, ViewerRecord>>(new Map());
  useEffect(() => {
    let isOpen = true;
    void api.viewers('', 'lastSeen').then(page => {
      if (isOpen) setViewers(new Map(page.viewers.map(viewer => [viewer.id, viewer])));
    });
    return () => {
      isOpen = false;
    };
  }, []);
  return viewers;
}
