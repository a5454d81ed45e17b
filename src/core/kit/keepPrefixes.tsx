import type { ReactNode } from 'react';

const prefix = /([א-ת]-[^\s\u0590-\u05ff])/u;

/**
 * Hebrew joins "in" and "to" to a foreign name with a hyphen, after which a line may end: alone, "ב-" says nothing. The
 * text itself stays as it is, for whoever searches or copies it.
 */
export const keepPrefixes = (text: ReactNode): ReactNode =>
  typeof text === 'string'
    ? text.split(prefix).map((part, place) =>
        place % 2 ? (
          <span key={place} style={{ whiteSpace: 'nowrap' }}>
            {part}
          </span>
        ) : (
          part
        ),
      )
    : text;
