/**
 * QR codes after ISO/IEC 18004, as much of it as a link on a stream needs: bytes only, error correction level M, and
 * the first ten versions (sizes).
 */
export interface QrSymbol {
  /** Modules a side. */
  size: number;
  /** Rows of modules, true for dark. */
  modules: boolean[][];
}

interface Version {
  version: number;
  dataCodewords: number;
  blocks: number;
  /** Error correction codewords of each block. */
  correction: number;
  /** Rows and columns on which alignment patterns stand. */
  alignment: readonly number[];
}

const versions: readonly Version[] = [
  { version: 1, dataCodewords: 16, blocks: 1, correction: 10, alignment: [] },
  { version: 2, dataCodewords: 28, blocks: 1, correction: 16, alignment: [6, 18] },
  { version: 3, dataCodewords: 44, blocks: 1, correction: 26, alignment: [6, 22] },
  { version: 4, dataCodewords: 64, blocks: 2, correction: 18, alignment: [6, 26] },
  { version: 5, dataCodewords: 86, blocks: 2, correction: 24, alignment: [6, 30] },
  { version: 6, dataCodewords: 108, blocks: 4, correction: 16, alignment: [6, 34] },
  { version: 7, dataCodewords: 124, blocks: 4, correction: 18, alignment: [6, 22, 38] },
  { version: 8, dataCodewords: 154, blocks: 4, correction: 22, alignment: [6, 24, 42] },
  { version: 9, dataCodewords: 182, blocks: 5, correction: 22, alignment: [6, 26, 46] },
  { version: 10, dataCodewords: 216, blocks: 5, correction: 26, alignment: [6, 28, 50] },
];

const modeBits = 4;
const countBits = (version: number): number => (version < 10 ? 8 : 16);

/** Null when the text is too long for a code that a phone still reads off a stream. */
export function encodeQr(text: string): QrSymbol | null {
  const bytes = new TextEncoder().encode(text);
  const version = versions.find(
    ({ version, dataCodewords }) => modeBits + countBits(version) + 8 * bytes.length <= 8 * dataCodewords,
  );
  if (!version) return null;
  const drawn = drawFunctionPatterns(version);
  placeData(drawn, withCorrection(dataCodewords(bytes, version), version));
  return { size: drawn.size, modules: bestMasked(drawn) };
}

/* ---- Codewords ---- */

function dataCodewords(bytes: Uint8Array, { version, dataCodewords }: Version): number[] {
  const bits: number[] = [];
  const write = (value: number, length: number) => {
    for (let bit = length - 1; bit >= 0; bit--) bits.push((value >> bit) & 1);
  };
  write(0b0100, modeBits);
  write(bytes.length, countBits(version));
  for (const byte of bytes) write(byte, 8);
  write(0, Math.min(4, 8 * dataCodewords - bits.length));
  write(0, -bits.length & 7);

  const codewords: number[] = [];
  for (let at = 0; at < bits.length; at += 8)
    codewords.push(bits.slice(at, at + 8).reduce((byte, bit) => (byte << 1) | bit, 0));
  for (let pad = 0xec; codewords.length < dataCodewords; pad ^= 0xec ^ 0x11) codewords.push(pad);
  return codewords;
}

/** Splits the data into blocks, each with its own correction, and takes one codeword of each block in turn. */
function withCorrection(data: readonly number[], { blocks: count, correction }: Version): number[] {
  const shortLength = Math.floor(data.length / count);
  const firstLong = count - (data.length % count);
  const generator = generatorPolynomial(correction);
  const blocks: number[][] = [];
  for (let block = 0, at = 0; block < count; block++) {
    const length = shortLength + (block < firstLong ? 0 : 1);
    blocks.push(data.slice(at, at + length));
    at += length;
  }
  return [...interleave(blocks), ...interleave(blocks.map(block => remainder(block, generator)))];
}

function interleave(blocks: readonly (readonly number[])[]): number[] {
  const longest = Math.max(...blocks.map(block => block.length));
  return Array.from({ length: longest }, (_, at) => blocks.flatMap(block => block[at] ?? [])).flat();
}

/** In the field of 256 elements that the standard takes: x^8 + x^4 + x^3 + x^2 + 1. */
function multiply(a: number, b: number): number {
  let product = 0;
  for (let bit = 7; bit >= 0; bit--) {
    product = (product << 1) ^ (product >> 7 ? 0x11d : 0);
    if ((b >> bit) & 1) product ^= a;
  }
  return product;
}

/** The product of (x - 2^i), without its leading 1. */
function generatorPolynomial(degree: number): number[] {
  let polynomial = [1];
  for (let i = 0, root = 1; i < degree; i++, root = multiply(root, 2)) {
    const previous = polynomial;
    polynomial = [...previous, 0].map((term, at) => term ^ multiply(previous[at - 1] ?? 0, root));
  }
  return polynomial.slice(1);
}

function remainder(data: readonly number[], generator: readonly number[]): number[] {
  let rest = generator.map(() => 0);
  for (const codeword of data) {
    const factor = codeword ^ rest[0]!;
    rest = generator.map((term, at) => (rest[at + 1] ?? 0) ^ multiply(term, factor));
  }
  return rest;
}

/* ---- Modules ---- */

interface Drawing {
  size: number;
  modules: boolean[][];
  /** Modules that are no data, and so never masked. */
  fixed: boolean[][];
}

const grid = (size: number): boolean[][] =>
  Array.from({ length: size }, () => Array<boolean>(size).fill(false));

function drawFunctionPatterns({ version, alignment }: Version): Drawing {
  const size = 4 * version + 17;
  const drawing: Drawing = { size, modules: grid(size), fixed: grid(size) };
  const end = size - 1;

  // Finders have a light edge, which falls outside the symbol on two sides.
  for (const [row, column] of [
    [3, 3],
    [3, end - 3],
    [end - 3, 3],
  ] as const)
    drawRings(drawing, row, column, 4, ring => ring !== 2 && ring !== 4);
  for (const row of alignment)
    for (const column of alignment)
      if (!drawing.fixed[row]![column]) drawRings(drawing, row, column, 2, ring => ring !== 1);
  // The timing patterns run between the finders, and agree with the alignment patterns that they meet.
  for (let i = 8; i <= end - 8; i++) {
    fix(drawing, 6, i, i % 2 === 0);
    fix(drawing, i, 6, i % 2 === 0);
  }
  drawFormat(drawing, 0);
  if (version >= 7) drawVersion(drawing, version);
  return drawing;
}

function fix({ size, modules, fixed }: Drawing, row: number, column: number, dark: boolean) {
  if (row < 0 || column < 0 || row >= size || column >= size) return;
  modules[row]![column] = dark;
  fixed[row]![column] = true;
}

function drawRings(
  drawing: Drawing,
  row: number,
  column: number,
  radius: number,
  isDark: (ring: number) => boolean,
) {
  for (let y = -radius; y <= radius; y++)
    for (let x = -radius; x <= radius; x++)
      fix(drawing, row + y, column + x, isDark(Math.max(Math.abs(x), Math.abs(y))));
}

/** Appends the check bits that the generator gives. */
function withCheckBits(value: number, generator: number): number {
  const degree = 31 - Math.clz32(generator);
  let rest = value << degree;
  while (rest >> degree) rest ^= generator << (31 - Math.clz32(rest) - degree);
  return (value << degree) | rest;
}

/** The error correction level, M being 0, and the mask, twice over. */
function drawFormat(drawing: Drawing, mask: number) {
  const bits = withCheckBits(mask, 0x537) ^ 0x5412;
  const end = drawing.size - 1;
  for (let i = 0; i < 15; i++) {
    const dark = ((bits >> i) & 1) === 1;
    // Both copies step over the timing patterns.
    if (i < 8) {
      fix(drawing, i < 6 ? i : i + 1, 8, dark);
      fix(drawing, 8, end - i, dark);
    } else {
      fix(drawing, 8, i === 8 ? 7 : 14 - i, dark);
      fix(drawing, end - 14 + i, 8, dark);
    }
  }
  fix(drawing, end - 7, 8, true);
}

function drawVersion(drawing: Drawing, version: number) {
  const bits = withCheckBits(version, 0x1f25);
  for (let i = 0; i < 18; i++) {
    const dark = ((bits >> i) & 1) === 1;
    const along = Math.floor(i / 3);
    const across = drawing.size - 11 + (i % 3);
    fix(drawing, along, across, dark);
    fix(drawing, across, along, dark);
  }
}

/** Up and down in columns of two, from the right; the column of the timing pattern doesn't count. */
function placeData({ size, modules, fixed }: Drawing, codewords: readonly number[]) {
  let bit = 0;
  let upwards = true;
  for (let right = size - 1; right > 0; right -= 2) {
    if (right === 6) right--;
    for (let step = 0; step < size; step++) {
      const row = upwards ? size - 1 - step : step;
      for (const column of [right, right - 1]) {
        if (fixed[row]![column]) continue;
        modules[row]![column] = (((codewords[bit >> 3] ?? 0) >> (7 - (bit & 7))) & 1) === 1;
        bit++;
      }
    }
    upwards = !upwards;
  }
}

/* ---- Masks: they break up patterns that a reader could mistake ---- */

const masks: readonly ((row: number, column: number) => boolean)[] = [
  (row, column) => (row + column) % 2 === 0,
  row => row % 2 === 0,
  (_, column) => column % 3 === 0,
  (row, column) => (row + column) % 3 === 0,
  (row, column) => (Math.floor(row / 2) + Math.floor(column / 3)) % 2 === 0,
  (row, column) => ((row * column) % 2) + ((row * column) % 3) === 0,
  (row, column) => (((row * column) % 2) + ((row * column) % 3)) % 2 === 0,
  (row, column) => (((row + column) % 2) + ((row * column) % 3)) % 2 === 0,
];

function bestMasked(drawing: Drawing): boolean[][] {
  const candidates = masks.map((isTurned, mask) => {
    const modules = drawing.modules.map((line, row) =>
      line.map((dark, column) => (drawing.fixed[row]![column] ? dark : dark !== isTurned(row, column))),
    );
    drawFormat({ ...drawing, modules }, mask);
    return { modules, penalty: penaltyOf(modules) };
  });
  return candidates.reduce((best, next) => (next.penalty < best.penalty ? next : best)).modules;
}

function penaltyOf(modules: readonly (readonly boolean[])[]): number {
  const size = modules.length;
  let penalty = 0;
  for (let i = 0; i < size; i++) {
    penalty += linePenalty(modules[i]!);
    penalty += linePenalty(modules.map(row => row[i]!));
  }

  let dark = 0;
  for (let row = 0; row < size; row++)
    for (let column = 0; column < size; column++) {
      const module = modules[row]![column]!;
      if (module) dark++;
      const square = [modules[row]![column + 1], modules[row + 1]?.[column], modules[row + 1]?.[column + 1]];
      if (square.every(other => other === module)) penalty += 3;
    }
  const share = (100 * dark) / size ** 2;
  return penalty + 10 * Math.floor(Math.abs(share - 50) / 5);
}

/** Long runs, and what looks like the middle of a finder with four light modules beside it. */
function linePenalty(line: readonly boolean[]): number {
  const text = line.map(dark => (dark ? '1' : '0')).join('');
  const runs = text.match(/0{5,}|1{5,}/g) ?? [];
  const finders = `0000${text}0000`.match(/(?=00001011101|10111010000)/g) ?? [];
  return runs.reduce((sum, run) => sum + run.length - 2, 0) + 40 * finders.length;
}
