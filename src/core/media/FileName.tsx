/*
 * Keeps the ending found by `latinEnding` left to right, whatever surrounds it.
 */
import { latinEnding } from '../model/media/mediaNames';

export function FileName({ name }: { name: string }) {
  const tail = latinEnding(name);
  if (!tail) return name;
  return (
    <>
      {name.slice(0, -tail.length)}
      <bdi dir="ltr">{tail}</bdi>
    </>
  );
}
