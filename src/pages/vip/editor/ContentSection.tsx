/*
 * Draws the part of the entrance form that sets what appears: the clip and the text on the screen.
 * Both fields hold no copy of their value and hand each change to edit. The button beside the text
 * puts the name placeholder where the caret stands, which takes some care with focus and length.
 */
import { useRef } from 'react';
import { InputField } from '@/core/forms/InputField';
import { TextInput } from '@/core/forms/TextInput';
import { Button } from '@/core/kit/controls/Button';
import { toast } from '@/core/kit/windows/toast';
import { MediaField } from '@/core/media/MediaField';
import { cutText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import { vipNameToken } from '@/core/model/viewers/vipTexts';
import type { VipSectionProps } from './VipEditor';

/**
 * Holds for typing through maxLength and for the inserted placeholder through cutText, as
 * maxLength doesn't limit text that code sets.
 */
const longestMessage = 200;

export function ContentSection({ vip, edit, errors }: VipSectionProps) {
  return (
    <section className="vip-section">
      <h3>{translate('מה מופיע')}</h3>
      <MediaField
        label={translate('הקליפ')}
        accept="any"
        value={vip.media}
        onChange={media => edit({ media })}
        onError={toast.error}
        defaultFolder={translate('כניסות VIP')}
        error={errors.content}
      />
      <MessageField message={vip.message} onChange={message => edit({ message })} />
    </section>
  );
}

interface MessageFieldProps {
  message: string;
  onChange: (message: string) => void;
}

function MessageField({ message, onChange }: MessageFieldProps) {
  // The joined type lets one ref fit an input and a textarea; both have the selection members used
  // below.
  const input = useRef<HTMLInputElement & HTMLTextAreaElement>(null);
  /** Before its first visit a field may say that its caret stands at the beginning. */
  const visited = useRef(false);

  const insertName = () => {
    // Without a visit the selection is null, so start becomes the message's length and the name
    // goes to the end.
    const selection = visited.current ? input.current : null;
    const start = selection?.selectionStart ?? message.length;
    // Selected text is replaced: with "abcdef" and a selection from 2 to 4, "ab" and "ef" remain
    // around the placeholder.
    const after = message.slice(selection?.selectionEnd ?? start);
    // Half a placeholder would stand on the stream as it is.
    const before = cutText(message.slice(0, start), longestMessage - vipNameToken.length);
    // Room for the placeholder was already kept in before, so an overlong result loses its end and
    // not the placeholder.
    onChange(cutText(before + vipNameToken + after, longestMessage));
    // Counted from the shortened before, so the caret lands right behind the placeholder even
    // after a cut.
    const caret = before.length + vipNameToken.length;
    // The field has the new text only once it is drawn.
    requestAnimationFrame(() => {
      input.current?.focus();
      input.current?.setSelectionRange(caret, caret);
    });
  };

  return (
    <InputField
      label={translate('טקסט על המסך')}
      hint={translate('{שם} מוחלף בשם לתצוגה. השאר ריק כדי להציג רק את הקליפ.')}
    >
      <div className="vip-message">
        <TextInput
          ref={input}
          maxLength={longestMessage}
          placeholder={translate('ברוכים הבאים, {שם}')}
          value={message}
          onChange={onChange}
          onFocus={() => {
            visited.current = true;
          }}
        />
        <Button
          size="sm"
          // The field keeps its focus, and so the place where the name goes.
          onMouseDown={event => event.preventDefault()}
          onClick={insertName}
        >
          {translate('+ {שם}')}
        </Button>
      </div>
    </InputField>
  );
}
