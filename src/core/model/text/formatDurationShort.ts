import { translate } from './translate';

/** A length of time set by the streamer, in few words: seconds below a minute, then minutes. */
export function formatDurationShort(seconds: number): string {
  const whole = Math.round(seconds);
  if (whole < 60) return translate('{0} שנ׳', whole);
  const minutes = Math.floor(whole / 60);
  const rest = whole % 60;
  return rest
    ? translate('{0}:{1} דק׳', minutes, String(rest).padStart(2, '0'))
    : translate('{0} דק׳', minutes);
}
