import type { LiveClient } from '@/core/live/liveClient';
import './import.css';
import { ImportDone } from './ImportDone';
import { ImportForm } from './ImportForm';
import { ImportRunning } from './ImportRunning';
import { useImportForm } from './useImportForm';
import { isRunning, useImportStatus } from './useImportStatus';

/** Moves over what a streamer has set up in TikFinity. The host does it, also while this page is closed. */
export default function TikFinityImportCard({ client }: { client: LiveClient }) {
  const [status, forgetStatus] = useImportStatus(client);
  const form = useImportForm();
  if (status?.phase === 'done' && status.result)
    return <ImportDone result={status.result} onAgain={forgetStatus} />;
  if (status && isRunning(status)) return <ImportRunning {...status} />;
  return <ImportForm form={form} status={status} forgetStatus={forgetStatus} />;
}
