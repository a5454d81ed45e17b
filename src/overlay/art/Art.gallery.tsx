/*
 * Lays out flames, faces and pictures for a look by eye, one sheet for each export. `Sheet` gives
 * them a common ground with the accent variables and the `--u` unit set in one place.
 */
import type { CSSProperties, ReactNode } from 'react';
import { accentVars } from '@/overlay/stage/accentVars';
import '@/overlay/stage/stage.css';
import { arenaDemoViewers, Face, Flame, flamePalette, Picture } from '.';

const Sheet = ({ children }: { children: ReactNode }) => (
  <div
    className="stage"
    style={
      {
        ...accentVars('#fe2c55'),
        '--u': '2px',
        height: 'auto',
        display: 'flex',
        flexWrap: 'wrap',
        gap: 20,
        boxSizing: 'border-box',
        padding: 24,
        background: 'linear-gradient(120deg, #1b2436, #3a2440 60%, #0f1a22)',
      } as CSSProperties
    }
  >
    {children}
  </div>
);

/**
 * Indexes 0 to 9 show each palette once; an eleventh flame would repeat the first.
 */
export const Flames = () => (
  <Sheet>
    {Array.from({ length: 10 }, (_, index) => (
      <Flame key={index} palette={flamePalette(index)} size={46} />
    ))}
  </Sheet>
);

/**
 * Sets discs coloured by name beside a name with leading spaces, rings, and addresses that
 * `Picture` replaces with the initial if they fail.
 */
export const Faces = () => (
  <Sheet>
    {arenaDemoViewers.map(viewer => (
      <Face key={viewer.id} user={viewer} size={34} colorByName />
    ))}
    <Face user={{ name: '  noa' }} size={34} />
    <Face user={{ name: 'איתי' }} size={34} ring="#ffc861" />
    <Face user={{ name: 'Dana', avatar: '/gone.png' }} size={34} ring="#7ff0dc" />
    <Face user={{ name: 'Tavro', avatar: '/icon.png' }} size={34} />
  </Sheet>
);

/**
 * The address is also the key, so no two may be alike.
 */
export const Pictures = () => (
  <Sheet>
    {['/icon.png', '/gone.png', ''].map(src => (
      <Picture
        key={src}
        src={src}
        style={{ width: 68, height: 68 }}
        standIn={<span style={{ fontSize: 50 }}>🎁</span>}
      />
    ))}
  </Sheet>
);
