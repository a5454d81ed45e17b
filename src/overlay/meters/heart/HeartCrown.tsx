/** It rises and grows when the heart is full. */
export function HeartCrown({ raised }: { raised: boolean }) {
  // The placing sits on an outer group of its own, because a CSS transform on the same element
  // would replace the `transform` attribute and the crown would lose its spot at 108, 70.
  // `data-raised` is an empty string when raised, so the attribute is there, and undefined
  // otherwise, which makes React leave it out.
  return (
    <g transform="translate(108 70) rotate(-16)">
      <g className="hm-crown" data-raised={raised ? '' : undefined}>
        <g className="hm-bob">
          <path
            d="M-30 16L-36 -13L-17 1L0 -22L17 1L36 -13L30 16Q0 24 -30 16Z"
            fill="#ffcf3a"
            stroke="#a86c00"
            strokeWidth={2.6}
            strokeLinejoin="round"
          />
          <path d="M-28 9Q0 16 28 9L30 16Q0 24 -30 16Z" fill="#e39a00" />
          <path
            d="M-28 -3L-18 6M-4 -12L-8 -4"
            stroke="#fff"
            strokeOpacity={0.7}
            strokeWidth={3}
            strokeLinecap="round"
          />
          <g fill="#fff8e0" stroke="#a86c00" strokeWidth={1.6}>
            <circle cx={-36} cy={-15} r={4.4} />
            <circle cy={-25} r={5} />
            <circle cx={36} cy={-15} r={4.4} />
          </g>
          <ellipse cy={4} rx={5.4} ry={6} fill="#ff2d55" stroke="#9a0f2c" strokeWidth={1.6} />
        </g>
      </g>
    </g>
  );
}
