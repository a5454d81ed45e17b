// The made-up people of trial streams: names as they really come, short and long, in every direction.
const names = [
  'נועה',
  'דנה לוי',
  'Lior',
  'MaximilianTheUnstoppableGamer2007',
  'محمد العربي',
  '🔥🔥🔥',
  'אבי 💎 המלך',
  'Анастасия',
  '小明',
  '',
  'שירה_האלופה_של_כל_הלייבים_בעולם',
  'K',
];

export const gifts = [
  { name: 'Rose', coins: 1, weight: 60 },
  { name: 'Heart Me', coins: 1, weight: 10 },
  { name: 'Finger Heart', coins: 5, weight: 12 },
  { name: 'Doughnut', coins: 30, weight: 8 },
  { name: 'Cap', coins: 99, weight: 5 },
  { name: 'Corgi', coins: 299, weight: 3 },
  { name: 'Galaxy', coins: 1000, weight: 1.5 },
  { name: 'Lion', coins: 29999, weight: 0.1 },
];

export const lines = [
  'היי לכולם',
  'מה קורה?',
  'יאללה!!! 🔥',
  'hello from Spain',
  'אהבתי',
  '!join',
  'A',
  '7',
  'مرحبا',
  'חחחחחחחח',
];

export const person = number => ({
  id: `viewer${number}`,
  name: number < names.length ? names[number] : `${names[number % names.length] || 'צופה'} ${number}`,
});

/** One of a list, the likelier the more it weighs. */
export function pick(list) {
  let rest = Math.random() * list.reduce((sum, { weight = 1 }) => sum + weight, 0);
  for (const entry of list) {
    rest -= entry.weight ?? 1;
    if (rest <= 0) return entry;
  }
  return list[0];
}
