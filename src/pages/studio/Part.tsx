import { type ComponentType, memo } from 'react';

const files = import.meta.glob<Record<string, ComponentType<object>>>(
  './{layers,inspector,testPanel,catalogue}/{LayersPanel,LayerMenu,Inspector,QuickTestPanel,CatalogueDialog}.tsx',
  { eager: true },
);
const parts = Object.fromEntries(
  Object.entries(files).map(([file, exports]) => {
    const Built = exports[file.split('/').at(-1)!.replace('.tsx', '')];
    return [file, Built && memo(Built)];
  }),
);

/** A part of the page that is still being built shows its name alone. */
export function Part({ name, ...props }: { name: string } & Record<string, unknown>) {
  const Built = parts[`./${name}.tsx`];
  return Built ? <Built {...props} /> : <div className="studio-part">{name}</div>;
}
