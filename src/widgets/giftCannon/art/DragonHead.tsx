/*
 * Draws the part of the dragon that turns with the aim and jumps back with each shot. It is
 * painted from back to front: the breath, the frills and horns, the skull with its scales, then
 * the open mouth with fire and teeth, and last the eyes and the plates down the middle. Moving a
 * shape to another place in this order changes what it hides. Shapes inside Mirrored are written
 * for the left half only, with the middle at 80.
 */
import { useId } from 'react';
import { Mirrored } from './Mirrored';
import { Scales } from './Scales';

/**
 * One outline for two layers, the skin with its stroke and the scales over it, so that the scales
 * end exactly at the edge of the head. It is symmetrical around 80: at the height of 36 it spans
 * 57 to 103, at 78 it spans 44 to 116, and at 160 it spans 56 to 104. Its rounded lower end
 * reaches about 167, while the neck of the base begins at 150 with the same width of 56 to 104.
 * That overlap closes the joint, so a shorter skull or a lower neck would open a gap between them.
 */
const skull =
  'M57 36C54 52 50 62 44 78c-4 12 0 26 10 34 4 12 4 34 2 48q24 14 48 0c-2-14-2-36 2-48 10-8 14-22 10-34-6-16-10-26-13-42-8-9-38-9-46 0z';

/** It looks up, with its mouth open. */
export function DragonHead() {
  // Gives each head on the page its own gradients. The base calls useId for itself, so names such
  // as scales can appear in both without clashing.
  const id = useId();
  // Used for fills only, with the names that the definitions below append to the same id. A
  // gradient that is renamed there must be renamed at each of its uses too.
  const url = (name: string) => `url(#${id}${name})`;
  return (
    <>
      <defs>
        <radialGradient id={`${id}breath`}>
          <stop stopColor="#fff1b8" stopOpacity=".95" />
          <stop offset=".35" stopColor="#ffb02e" stopOpacity=".6" />
          <stop offset="1" stopColor="#ff3b1a" stopOpacity="0" />
        </radialGradient>
        <radialGradient id={`${id}fire`} cy=".62">
          <stop stopColor="#fffbe0" />
          <stop offset=".35" stopColor="#ffd23e" />
          <stop offset=".7" stopColor="#ff6a1a" />
          <stop offset="1" stopColor="#7a0f08" />
        </radialGradient>
        <linearGradient id={`${id}skin`} x1="0" x2="1">
          <stop stopColor="#7a1010" />
          <stop offset=".3" stopColor="#e23a22" />
          <stop offset=".5" stopColor="#ff6a3c" />
          <stop offset=".7" stopColor="#e23a22" />
          <stop offset="1" stopColor="#7a1010" />
        </linearGradient>
        <linearGradient id={`${id}horn`} x1="1" y1="1" x2="0" y2="0">
          <stop stopColor="#8a6a3a" />
          <stop offset=".5" stopColor="#f3dfb4" />
          <stop offset="1" stopColor="#fffaf0" />
        </linearGradient>
        <radialGradient id={`${id}eye`}>
          <stop stopColor="#fff6a8" />
          <stop offset=".6" stopColor="#ffc21a" />
          <stop offset="1" stopColor="#c65a00" />
        </radialGradient>
        <Scales id={`${id}scales`} />
      </defs>
      <ellipse cx="80" cy="20" rx="40" ry="28" fill={url('breath')} />
      <Mirrored>
        <path
          d="M52 108L22 96l10 15-17 5 18 8-10 14 27-8z"
          fill="#b3241c"
          stroke="#3d0508"
          strokeWidth="1.5"
          strokeLinejoin="round"
        />
        <path
          d="M51 111L26 100M51 115l-32 2M52 121l-25 15"
          stroke="#ff8a4c"
          strokeOpacity=".6"
          strokeWidth="1.2"
        />
        <path
          d="M48 96C30 94 15 78 15 48c7 16 17 25 35 30z"
          fill={url('horn')}
          stroke="#5a3f1a"
          strokeWidth="1.2"
          strokeLinejoin="round"
        />
        <path d="M21 66l7-3M27 75l7-5M36 83l5-7" stroke="#8a6a3a" strokeWidth="1.2" />
      </Mirrored>
      <path d={skull} fill={url('skin')} stroke="#3d0508" strokeWidth="1.8" strokeLinejoin="round" />
      <path d={skull} fill={url('scales')} />
      {/* The bridge of the nose. */}
      <path
        d="M72 58c2 18 1 34-3 52 7 5 15 5 22 0-4-18-5-34-3-52-5-4-11-4-16 0z"
        fill="#ff8a5c"
        opacity=".5"
      />
      <ellipse cx="80" cy="36" rx="25" ry="14" fill="#3d0508" />
      <ellipse cx="80" cy="37" rx="21" ry="10.5" fill={url('fire')} />
      {/* The far teeth, then the near ones. */}
      <path
        d="M62 29l3 7 4-9zM73 25l3 8 4-9 4 9 3-8zM91 27l4 9 3-7z"
        fill="#e9e0d2"
        stroke="#5a3f1a"
        strokeWidth=".5"
      />
      <path
        d="M56 41l3-14 6 18zM68 47l4-11 4 12zM84 48l4-12 4 11zM95 45l6-18 3 14z"
        fill="#fff"
        stroke="#5a3f1a"
        strokeWidth=".7"
        strokeLinejoin="round"
      />
      <Mirrored>
        <ellipse cx="71" cy="60" rx="3.4" ry="2.2" fill="#2a0305" transform="rotate(-28 71 60)" />
        <path d="M66 58q4-5 9-1" fill="none" stroke="#ffb08a" strokeWidth="1.2" strokeLinecap="round" />
        <path d="M50 86q9-9 20 4-11 6-20-4z" fill={url('eye')} stroke="#2a0305" strokeWidth="1.3" />
        <path d="M60.5 82.5q2.5 4 0 9-2.5-4 0-9z" fill="#1a0203" />
        <path
          d="M45 80c9-8 20-4 28 8-10-5-18-7-27-3z"
          fill="#7a1010"
          stroke="#3d0508"
          strokeWidth="1"
          strokeLinejoin="round"
        />
      </Mirrored>
      <path
        d="M80 104l-4 8 4 9 4-9zM80 124l-4 8 4 9 4-9zM80 144l-4 8 4 9 4-9z"
        fill="#f3dfb4"
        stroke="#6b4a1c"
        strokeWidth=".8"
      />
    </>
  );
}
