import { type ComponentType, lazy, Suspense, useMemo } from 'react';

/** An exhibit module exports its components by name; each one is shown under that name. */
type Exhibits = Record<string, ComponentType>;

const files = import.meta.glob<Exhibits>('/src/**/*.gallery.tsx');

const nameOf = (path: string) => path.replace(/^\/src\//, '').replace(/\.gallery\.tsx$/, '');

/** `?show=core/kit/controls/Button&dir=ltr` shows one file's exhibits alone, the way a screenshot wants them. */
export function Gallery() {
  const query = new URLSearchParams(location.search);
  const show = query.get('show');
  document.documentElement.dir = query.get('dir') ?? 'rtl';
  const path = Object.keys(files).find(each => nameOf(each) === show);
  if (path) return <Exhibit path={path} />;
  return (
    <ul>
      {Object.keys(files).map(each => (
        <li key={each}>
          <a href={`?show=${nameOf(each)}`}>{nameOf(each)}</a>
        </li>
      ))}
    </ul>
  );
}

function Exhibit({ path }: { path: string }) {
  const All = useMemo(
    () =>
      lazy(async () => {
        const exhibits = await files[path]!();
        return {
          default: () =>
            Object.entries(exhibits).map(([name, Piece]) => (
              <section key={name} data-exhibit={name}>
                <Piece />
              </section>
            )),
        };
      }),
    [path],
  );
  return (
    <Suspense>
      <All />
    </Suspense>
  );
}
