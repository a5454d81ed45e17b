import { useEffect } from 'react';
import '@/core/kit/fonts.css';
import { fontCatalog, fontStack, loadFont } from '.';

/** Every font of the catalogue; Hebrew letters that a font lacks stand in Rubik. */
export function Catalogue() {
  useEffect(() => {
    for (const { id } of fontCatalog) loadFont(id);
  }, []);
  return (
    <div
      style={{ padding: 24, display: 'grid', gap: 14, fontSize: 28, fontWeight: 700, fontSynthesis: 'style' }}
    >
      {fontCatalog.map(({ id, name, hebrew }) => (
        <div key={id} style={{ fontFamily: fontStack(id)! }}>
          {name} 1,234 · שלום לכולם {hebrew && '· א'}
        </div>
      ))}
    </div>
  );
}
