import { type ImgHTMLAttributes, useState } from 'react';
import { initialOf } from '@/core/model/text/format';
import './art.css';

interface FaceProps extends ImgHTMLAttributes<HTMLElement> {
  name: string;
  picture: string | undefined;
  /** The class of the face; an initial also gets `<kind>-initial`. */
  kind: string;
}

/** A viewer's picture, or the initial: also when TikTok no longer has the picture, or an overlay would show a gap. */
export function Face({ name, picture, kind, className = '', ...attributes }: FaceProps) {
  const [broken, setBroken] = useState('');
  if (picture && picture !== broken)
    return (
      <img
        {...attributes}
        className={`${kind} ${className}`}
        src={picture}
        alt=""
        referrerPolicy="no-referrer"
        draggable={false}
        onError={() => setBroken(picture)}
      />
    );
  // With text in a gradient, an initial that took part would lose its disc to the letters.
  return (
    <span {...attributes} className={`${kind} ${kind}-initial ${className}`} data-own-color="">
      {initialOf(name)}
    </span>
  );
}
