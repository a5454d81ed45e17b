/*
 * Edits the code word and the number of winners in a draft of the 'giveaway' section. Edits stay
 * in the draft until the save bar calls save, which refuses a blank word and trims the rest. A
 * running giveaway keeps its own word, passed in as keyword, and that decides both the success
 * text and the notice below the fields.
 */
import { AmountField } from '@/core/forms/AmountField';
import { TextField } from '@/core/forms/TextField';
import { useSectionDraft } from '@/core/forms/useSectionDraft';
import { Card } from '@/core/kit/Card';
import { SaveBar } from '@/core/kit/controls/SaveBar';
import { Notice } from '@/core/kit/Notice';
import { toast } from '@/core/kit/windows/toast';
import type { AppData } from '@/core/model/data/appData';
import { isolateLtr } from '@/core/model/text/isolateLtr';
import { translate } from '@/core/model/text/translate';

interface SettingsCardProps {
  data: AppData;
  /** With which viewers enter right now; null while they can't. */
  keyword: string | null;
}

/** What the next giveaway goes by. */
export function SettingsCard({ data, keyword }: SettingsCardProps) {
  const draft = useSectionDraft(data, 'giveaway');
  const { value, edit } = draft;
  // Trimmed for the checks only; the field shows the raw text, so spaces don't vanish while
  // typing.
  const typed = value.keyword.trim();

  const save = async () => {
    // A word of spaces stops here, before draft.save, so what is stored stays as it was.
    if (!typed) {
      toast.error(translate('כתוב מילת קוד שהצופים יכתבו בצ׳אט'));
      return;
    }
    await draft.save({
      // Trims what is stored, so " !win " is kept as "!win".
      normalize: config => ({ ...config, keyword: config.keyword.trim() }),
      success:
        keyword === null
          ? translate('הגדרות ההגרלה נשמרו')
          : translate('נשמר. מילת הקוד החדשה תיכנס בהגרלה הבאה'),
    });
  };
  return (
    <Card title={translate('הגדרות')} footer={<SaveBar draft={draft} onSave={() => void save()} />}>
      <TextField
        label={translate('מילת הקוד')}
        hint={translate('מה שהצופים כותבים בצ׳אט כדי להיכנס. לא משנה באיזה צד ה-!.')}
        value={value.keyword}
        onChange={text => edit({ keyword: text })}
        maxLength={20}
        placeholder="!join"
        spellCheck={false}
        error={!typed}
      />
      <AmountField
        label={translate('כמה זוכים בכל הגרלה')}
        value={value.winners}
        min={1}
        max={20}
        unit={translate('זוכים')}
        name={translate('כמה זוכים')}
        onChange={winners => edit({ winners: Math.round(winners) })}
      />
      {keyword !== null && typed !== keyword && (
        <Notice>
          {translate('ההגרלה הנוכחית ממשיכה עם {0}. מילת קוד חדשה תיכנס בהגרלה הבאה.', isolateLtr(keyword))}
        </Notice>
      )}
    </Card>
  );
}
