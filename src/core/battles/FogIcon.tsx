/**
 * Draws a cloud above two lines of mist in the colour of the surrounding text, as large as its
 * font by default. Screen readers skip it.
 */
interface FogIconProps {
  /** A style length. */
  size?: string | number;
}

/** The fog that hides a score. */
export const FogIcon = ({ size = '1em' }: FogIconProps) => (
  <svg
    width={size}
    height={size}
    viewBox="0 0 24 24"
    fill="none"
    stroke="currentColor"
    strokeWidth={2}
    strokeLinecap="round"
    strokeLinejoin="round"
    aria-hidden="true"
  >
    <path
      d="M7 15a4.2 4.2 0 0 1-.4-8.4 5.6 5.6 0 0 1 10.7.9A3.8 3.8 0 0 1 17 15Z"
      fill="currentColor"
      fillOpacity={0.25}
    />
    <path d="M5 18.6h11M9 22h10" />
  </svg>
);
