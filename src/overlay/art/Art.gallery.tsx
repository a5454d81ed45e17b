import type { CSSProperties, ReactNode } from 'react';
import { accentVars } from '@/overlay/stage/accentVars';
import '@/overlay/stage/stage.css';
import { ArenaFace, AvatarFace, arenaDemoViewers, Flame, flamePalette } from '.';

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

export const Flames = () => (
  <Sheet>
    {Array.from({ length: 10 }, (_, index) => (
      <Flame key={index} palette={flamePalette(index)} size={46} />
    ))}
  </Sheet>
);

export const Faces = () => (
  <Sheet>
    {arenaDemoViewers.map(viewer => (
      <ArenaFace key={viewer.id} {...viewer} size={34} />
    ))}
    <AvatarFace user={{ name: '  noa' }} size={34} />
    <AvatarFace user={{ name: 'איתי' }} size={34} ring="#ffc861" />
    <AvatarFace user={{ name: 'Dana', avatar: '/gone.png' }} size={34} ring="#7ff0dc" />
    <AvatarFace user={{ name: 'Tavro', avatar: '/icon.png' }} size={34} />
  </Sheet>
);
