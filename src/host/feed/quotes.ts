import { withoutDirectionMarks } from '@/core/model/text/textDirection';

/**
 * Whether a text that a comment has brought on the stream holds what was said in it: all of it, or what stands behind a
 * command. Both end with the same word. Texts on a screen have marks of direction in them.
 */
export const quotes = (text: string, comment: string): boolean =>
  withoutDirectionMarks(text).includes(withoutDirectionMarks(comment).trim().split(/\s+/).at(-1)!);
