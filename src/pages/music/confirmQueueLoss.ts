/*
 * Asks before the queued songs are lost and tells whether to go on; an empty queue gives true
 * without a dialog.
 */
import { confirm } from '@/core/kit/windows/confirm';
import type { Song } from '@/core/model/live/live';
import { translate } from '@/core/model/text/translate';

export const confirmQueueLoss = async (queue: readonly Song[]): Promise<boolean> =>
  queue.length === 0 ||
  confirm({
    title: translate('לנקות את התור?'),
    body: translate('{0} שירים בתור יימחקו.', queue.length),
    confirmLabel: translate('נקה'),
    danger: true,
  });
