/*
 * Shows the field for viewers in several states to try out: empty, filled, marked as wrong, with
 * many names, and inside a dialog. Each example holds its own value and repeats it in the hint, so
 * that the effect of a change is seen at once.
 */
import { useState } from 'react';
import '../kit/base.css';
import { Button } from '../kit/controls/Button';
import { Dialog } from '../kit/windows/Dialog';
import { UsersField } from './UsersField';

/**
 * Capitals and "@" are normalized before a name is offered: "Dana.Levi" isn't offered where
 * "dana.levi" is already chosen.
 */
const vips = ['Dana.Levi', '@noam_live', 'yael', 'daniel_il', 'dana.cohen', 'adan'];

function Example({ start, invalid }: { start: string; invalid?: boolean }) {
  const [value, setValue] = useState(start);
  return (
    <UsersField
      value={value}
      onChange={setValue}
      suggestions={vips}
      hint={`נשמר: ${value.replaceAll(',', ', ') || 'כלום'}`}
      error={invalid && 'בחר לפחות צופה אחד'}
    />
  );
}

/** Type "da" for suggestions; with a host that knows viewers they come first, with their pictures. */
export function Names() {
  return (
    <div className="page">
      <div className="grid">
        <Example start="" />
        <Example start="dana.levi,noam_live" />
        <Example start="" invalid />
        <Example start="dana.levi,noam_live,yael,daniel_il,a_very_long_user_name_of_somebody,dana.cohen,user7731" />
      </div>
    </div>
  );
}

/**
 * The dialog is mounted only while open, so names chosen in it are gone when it opens again.
 */
export function InDialog() {
  const [open, setOpen] = useState(false);
  return (
    <div className="page">
      <Button onClick={() => setOpen(true)}>פתח חלון</Button>
      {open && (
        <Dialog title="מי יכול לבקש שירים" onClose={() => setOpen(false)}>
          <Example start="" />
        </Dialog>
      )}
    </div>
  );
}
