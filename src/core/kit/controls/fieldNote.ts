import { createContext, useContext } from 'react';

/** The id of the line below a field that tells its error or its hint. */
export const messageId = (id: string): string => `${id}-msg`;

/** What a field tells the one control inside it. */
export interface FieldNote {
  /** The id that the label leads to. */
  control: string;
  wrong: boolean;
  /** The id of the line below, while there is one. */
  note: string | undefined;
}

export const FieldNoteContext = createContext<FieldNote | null>(null);

/**
 * What a control writes on its input: the id, and the marks of an error. Inside a field all of it comes from there;
 * a control with an id of its own, or with an error, says so.
 */
export function useFieldNote(id?: string, error?: unknown) {
  const around = useContext(FieldNoteContext);
  const field = id === undefined || id === around?.control ? around : null;
  return {
    id: id ?? field?.control,
    'aria-invalid': error || field?.wrong ? true : undefined,
    'aria-describedby': field?.note ?? (error && id ? messageId(id) : undefined),
  };
}
