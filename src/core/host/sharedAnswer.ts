import { useEffect, useState } from 'react';

/**
 * One request for all of the page who ask. An answer that doesn't last, such as that of a host which was just starting
 * again, is forgotten, and whoever asks next asks anew.
 */
export function sharedAnswer<Answer>(ask: () => Promise<Answer>, lasts: (answer: Answer) => boolean) {
  let known: Promise<Answer> | null = null;
  return (anew = false): Promise<Answer> => {
    if (known && !anew) return known;
    const asked = ask().then(answer => {
      if (known === asked && !lasts(answer)) known = null;
      return answer;
    });
    known = asked;
    return asked;
  };
}

/** The answer of such a request, and until it comes what is given for the time before. */
export function useAnswer<Answer>(load: () => Promise<Answer>, before: Answer, enabled = true): Answer {
  const [answer, setAnswer] = useState(before);
  useEffect(() => {
    if (!enabled) return;
    let wanted = true;
    void load().then(loaded => {
      if (wanted) setAnswer(loaded);
    });
    return () => {
      wanted = false;
    };
  }, [load, enabled]);
  return answer;
}
