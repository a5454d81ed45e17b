import type { ComponentType } from 'react';

const files = import.meta.glob<Record<string, ComponentType<object>>>(
  [
    './{header,layers,inspector,testPanel,catalogue}/{StudioHeader,LayersPanel,LayerMenu,Inspector,QuickTestPanel,CatalogueDialog}.tsx',
  ],
  { eager: true },
);

/** A part of the page that is still being built shows its name alone. */
export function Part({ name, ...props }: { name: string } & Record<string, unknown>) {
  const Built = files[`./${name}.tsx`]?.[name.split('/').at(-1)!];
  return Built ? <Built {...props} /> : <div className="studio-part">{name}</div>;
}
