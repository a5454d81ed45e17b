import type { ReactNode } from 'react';

const joined = /([א-ת]-[^\s\u0590-\u05ff]|!\p{L})/u;

/**
 * Hebrew joins "in" and "to" to a foreign name with a hyphen, after which a line may end: alone, "ב-" says nothing. So it
 * is after the sign of a command, "!spin". The text itself stays as it is, for whoever searches or copies it.
 */
export const keepPrefixes = (text: ReactNode): ReactNode =>
  typeof text === 'string'
    ? text.split(joined).map((part, place) =>
        place % 2 ? (
          <span key={place} style={{ whiteSpace: 'nowrap' }}>
            {part}
          </span>
        ) : (
          part
        ),
      )
    : text;
