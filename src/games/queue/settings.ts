import { flag, whole } from '@/core/model/widgets/settingTable';

/** What the streamer chooses for the queue alone. */
export const queueSettings = {
  rows: whole(5, 1, 15),
  showNotes: flag(),
};
