/**
 * In small letters, whatever the writer's language: in Turkish "I" is the capital of "ı" and "İ" that of "i". Exactly as
 * long as the text, so that places in one are places in the other.
 */
export const foldCase = (text: string): string => text.replace(/[İı]/g, 'i').toLowerCase();
