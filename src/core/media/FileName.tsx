import { firstStrongDirection } from '../model/text/textDirection';

/** A file's name. In a Hebrew one, a number or a Latin word before the ending would jump behind it. */
export function FileName({ name }: { name: string }) {
  const tail = firstStrongDirection(name) === 'rtl' && /[!-~]+\.[a-z\d]+$/i.exec(name)?.[0];
  if (!tail) return name;
  return (
    <>
      {name.slice(0, -tail.length)}
      <bdi dir="ltr">{tail}</bdi>
    </>
  );
}
