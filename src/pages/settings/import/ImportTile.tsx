/*
 * Draws one number above its label, formatted for reading, for the import's preview and its
 * result.
 */
import { formatHe } from '@/core/model/text/numbers';

interface ImportTileProps {
  label: string;
  value: number;
}

export const ImportTile = ({ label, value }: ImportTileProps) => (
  <div className="import-tile">
    <strong className="tabular">{formatHe(value)}</strong>
    <span className="dim small">{label}</span>
  </div>
);
