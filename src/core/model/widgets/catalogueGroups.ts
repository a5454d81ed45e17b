/** The groups of the add-widget catalogue, in their order. */
const catalogueGroupKeys = [
  'basic',
  'alerts',
  'viewers',
  'gifts',
  'meters',
  'games',
  'words',
  'reactions',
  'other',
] as const;
export type CatalogueGroupKey = (typeof catalogueGroupKeys)[number];
