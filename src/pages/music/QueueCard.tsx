/*
 * Lists the songs that wait to be played and lets them be removed one by one or all together. The
 * rows are drawn from the queue handed in, so a removed song leaves the list only when a new queue
 * arrives. Clearing everything asks first, while a single song goes without a question.
 */
import { api } from '@/core/host/api';
import { Card } from '@/core/kit/Card';
import { Button } from '@/core/kit/controls/Button';
import { IconButton } from '@/core/kit/controls/IconButton';
import { ViewerName } from '@/core/kit/ViewerName';
import { toast } from '@/core/kit/windows/toast';
import type { Song } from '@/core/model/live/live';
import { musicTitle } from '@/core/model/live/songs';
import { translate } from '@/core/model/text/translate';
import { confirmQueueLoss } from './confirmQueueLoss';

/**
 * The number shown counts from 1, but the place sent to the host counts from 0: the third row
 * shows 3 and sends 2. The uid goes along, as a place alone would name another song once the queue
 * has moved.
 */
export function QueueCard({ queue }: { queue: readonly Song[] }) {
  const clear = async () => {
    // The dialog may stay open for a while; nothing is sent until it is confirmed.
    if (!(await confirmQueueLoss(queue))) return;
    const { ok } = await api.musicOp('clear');
    if (!ok) toast.error(translate('הנגן לא הגיב. נסה שוב.'));
  };
  return (
    <Card
      icon="list"
      title={translate('תור ({0})', queue.length)}
      actions={
        queue.length > 0 && (
          <Button size="sm" icon="trash" onClick={() => void clear()}>
            {translate('נקה')}
          </Button>
        )
      }
    >
      {queue.length === 0 ? (
        <p className="muted">{translate('התור ריק.')}</p>
      ) : (
        <ol className="music-queue">
          {queue.map((song, place) => (
            <li key={song.uid}>
              <span className="dim tabular">{place + 1}</span>
              <span className="music-song">
                <bdi className="cut">{musicTitle(song)}</bdi>
                <ViewerName className="muted small" name={song.byName} />
              </span>
              <IconButton
                size="sm"
                icon="x"
                label={translate('הסר מהתור')}
                onClick={() => void api.musicRemove(place, song.uid)}
              />
            </li>
          ))}
        </ol>
      )}
    </Card>
  );
}
