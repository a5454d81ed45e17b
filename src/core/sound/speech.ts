/** Missing where a browser comes without speech, as inside some versions of OBS. */
export const speech = (): SpeechSynthesis | undefined => globalThis.speechSynthesis;

/** Without any voice a text ends in an error that nobody hears. Browsers load theirs when they are first asked for. */
export const hasVoices = (): boolean => (speech()?.getVoices().length ?? 0) > 0;
