/**
 * Who makes and runs the program. Without an address of its own, texts name the support panel instead; the maker's
 * configuration can bring one at any time.
 */
export const maker = { name: 'TAVRO', email: '' };
