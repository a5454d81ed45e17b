import { useEffect, useRef, useState } from 'react';
import { api } from '@/core/host/api';
import { toast } from '@/core/kit/windows/toast';
import { type LiveClient, useLive } from '@/core/live/liveClient';
import { translate } from '@/core/model/text/translate';
import './HiddenYouTubePlayer.css';
import { YouTubeFrame, youTubeFrameUrl } from './youTubeFrame';

/** Plays the YouTube songs of the queue, heard and never seen. It follows the host's music record alone. */
export function HiddenYouTubePlayer({ client }: { client: LiveClient }) {
  const { current, source, paused, volume, position } = useLive(client, state => state.music);
  const videoId = source === 'spotify' ? undefined : current?.videoId;
  // The frame is made for the first song and stays: loading the next one into it is quicker than a new player.
  const [firstVideo, setFirstVideo] = useState(videoId);
  if (!firstVideo && videoId) setFirstVideo(videoId);

  const frame = useRef<HTMLIFrameElement>(null);
  const player = useRef<YouTubeFrame>(null);
  const [starts, setStarts] = useState(0);

  useEffect(() => {
    if (!firstVideo) return;
    player.current = new YouTubeFrame(frame.current!, {
      onReady: () => setStarts(count => count + 1),
      onEnded: uid => void api.musicEnded(uid),
      onSilent: () => toast.error(translate('YouTube לא מנגן את השירים. בדוק את האינטרנט.')),
    });
    return () => player.current?.close();
  }, [firstVideo]);

  const uid = current?.uid;
  const latest = useRef(position);
  useEffect(() => {
    latest.current = position;
  });
  // A player that has started anew must be told everything again.
  useEffect(() => {
    if (!starts || !player.current) return;
    player.current.setVolume(volume);
    const begunAt = latest.current;
    const seconds = begunAt ? begunAt.seconds + (paused ? 0 : (Date.now() - begunAt.at) / 1000) : 0;
    // A page that was loaded again goes on in the song; a song that has just begun is heard from its first note.
    if (uid && videoId) player.current.play({ uid, videoId }, paused, seconds > 5 ? Math.floor(seconds) : 0);
    else player.current.stop();
  }, [starts, uid, videoId, paused, volume]);

  if (!firstVideo) return null;
  return (
    <iframe
      ref={frame}
      className="youtube-frame"
      title="YouTube"
      src={youTubeFrameUrl(firstVideo)}
      allow="autoplay; encrypted-media"
      sandbox="allow-scripts allow-same-origin allow-presentation"
      referrerPolicy="strict-origin-when-cross-origin"
      tabIndex={-1}
      aria-hidden="true"
    />
  );
}
