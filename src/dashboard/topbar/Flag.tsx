import { flagDrawings } from './flagDrawings';

/** The flag of a two-letter country code; grey for one that isn't drawn. */
export function Flag({ code, size = 20 }: { code: string; size?: number }) {
  return (
    <svg className="flag" width={size} height={(size * 2) / 3} viewBox="0 0 30 20" aria-hidden="true">
      {flagDrawings[code] ?? <rect width="30" height="20" fill="#888" />}
    </svg>
  );
}
