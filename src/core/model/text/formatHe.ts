const grouped = new Intl.NumberFormat('he-IL', { maximumFractionDigits: 2 });

/** A number as the dashboard writes it: 1,234,567 and 0.25. */
export const formatHe = (value: number): string => grouped.format(value);
