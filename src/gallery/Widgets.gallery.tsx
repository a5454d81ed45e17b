import { type ReactNode, Suspense, use, useRef } from 'react';
import { allWidgetKinds, type WidgetKind } from '@/core/model/widgets/widget';
import { useNearView } from '@/overlay/editing/useNearView';
import { type OfferedLook, offeredBy } from './readPanel';
import { choices, Row, Scene } from './Scene';

/**
 * `&kind=alerts,chat` shows these kinds alone, `&px=2` draws them larger, `&still` shows only what stands still and
 * `&moving` only what moves, in fewer directions: so the stills check sees them.
 */
const query = new URLSearchParams(location.search);
/** May change while the page is open. */
const askedKinds = () => new URLSearchParams(location.search).get('kind')?.split(',');
const px = askedKinds() ? 1 : 0.7;

const folders = Object.keys(import.meta.glob(['/src/widgets/*/kind.ts', '/src/games/*/kind.ts'])).map(path =>
  path.split('/').at(-2),
);
const made = allWidgetKinds.filter(kind => folders.includes(kind));

/** Every kind that is made, in all that it offers and all that a streamer may choose for it. */
export function Widgets() {
  const asked = askedKinds();
  return made
    .filter(kind => !asked || asked.includes(kind))
    .map(kind => <Kind key={kind} kind={kind} isAsked={!!asked} />);
}

function Kind({ kind, isAsked }: { kind: WidgetKind; isAsked: boolean }) {
  const element = useRef<HTMLElement>(null);
  const near = useNearView(element, { margin: '600px' });
  return (
    <article ref={element} data-kind={kind} dir="ltr" style={{ minHeight: 200 }}>
      <h2>
        <a href={`?show=gallery/Widgets&kind=${kind}`}>{kind}</a>
      </h2>
      {(near || isAsked) && (
        <Row>
          {/* The stills check waits for as long as there is one of these. */}
          <Suspense fallback={<div data-unread hidden />}>
            <Looks kind={kind} />
          </Suspense>
        </Row>
      )}
    </article>
  );
}

function Looks({ kind }: { kind: WidgetKind }) {
  const { looks } = use(offeredBy(kind));
  return (
    <>
      {looks.map(look => (
        <Look key={look.name} kind={kind} {...look} />
      ))}
      {!query.has('still') && <Choices kind={kind} />}
    </>
  );
}

const Choices = ({ kind }: { kind: WidgetKind }) =>
  Object.entries(choices).map(([name, settings]) => (
    <Exhibit key={name} name={name}>
      <Scene {...{ kind, settings, px }} />
      {!query.has('moving') && <Scene {...{ kind, settings, px }} preview />}
    </Exhibit>
  ));

const Exhibit = ({ name, children }: { name: string; children: ReactNode }) => (
  <section data-look={name.trim()}>
    <p>{name}</p>
    <Row>{children}</Row>
  </section>
);

/** Samples bear no name or figure of the address, so whoever shows the page again with others can leave them out. */
const isOnAirAlone = () => new URLSearchParams(location.search).has('air');

const directions = ['rtl', 'ltr'] as const;
const orientations = ['portrait', 'landscape'] as const;

/** A design in both directions and orientations: on air, as editors show it, and as a still. */
function Look({ kind, name, settings, isDesign }: OfferedLook & { kind: WidgetKind }) {
  const scene = { kind, settings, px };
  if (query.has('still'))
    return (
      <Exhibit name={name}>
        <Scene {...scene} dir="rtl" still />
        {isDesign && <Scene {...scene} dir="ltr" orientation="landscape" still />}
      </Exhibit>
    );
  if (query.has('moving') || !isDesign)
    return (
      <Exhibit name={name}>
        <Scene {...scene} dir="rtl" />
        {!isOnAirAlone() && <Scene {...scene} dir="rtl" preview />}
      </Exhibit>
    );
  return (
    <Exhibit name={name}>
      {directions.flatMap(dir =>
        orientations.flatMap(orientation => [
          <Scene key={`${dir} ${orientation}`} {...scene} {...{ dir, orientation }} />,
          <Scene key={`${dir} ${orientation} preview`} {...scene} {...{ dir, orientation }} preview />,
        ]),
      )}
      <Scene {...scene} dir="rtl" still />
    </Exhibit>
  );
}
