/*
 * Draws the font tiles of a widget, an upload button and the choice of text colouring, and writes
 * each pick straight through `setSetting`. The chosen font is not kept here: it is read from the
 * widget's settings at each render, so a tile is marked once the changed widget comes back. What
 * is kept is the list of uploaded fonts, asked for on mounting and again after an upload or a
 * deletion. A built-in font is stored by its id, an uploaded one as a `font:` reference, and the
 * widget's own as empty text.
 */
import { useEffect, useId, useState } from 'react';
import { ChoiceField } from '@/core/forms/ChoiceField';
import { Field } from '@/core/kit/controls/Field';
import { FileButton } from '@/core/kit/controls/FileButton';
import { useSearchHit } from '@/core/kit/search/search';
import { toast } from '@/core/kit/windows/toast';
import { colorOr } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import type { WidgetRecord } from '@/core/model/widgets/widget';
import { fontCatalog } from '@/overlay/fonts';
import { type TextMode, textModeOf } from '@/overlay/stage/textLook';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { PanelFields } from '../PanelFields';
import { type CustomFont, deleteFont, listCustomFonts, uploadFont } from './customFonts';
import { FontChoice } from './FontChoice';
import './FontPicker.css';

interface FontPickerProps {
  widget: WidgetRecord;
  setSetting: SettingsPanelProps['setSetting'];
}

/** Chooses the font of a widget's text and how the text is coloured. */
export function FontPicker({ widget, setSetting }: FontPickerProps) {
  const { settings } = widget;
  const [fonts, setFonts] = useState<CustomFont[]>([]);
  const reload = async () => setFonts(await listCustomFonts());
  // Runs once for each mounted picker; later changes to the list come through `reload`.
  useEffect(() => {
    void listCustomFonts().then(setFonts);
  }, []);

  // A refusal ends it before the reload, so both the list and the setting stay as they were.
  const remove = async ({ file }: CustomFont) => {
    const { ok } = await deleteFont(file);
    if (!ok) return toast.error(translate('המחיקה נכשלה'));
    await reload();
    // A widget that uses another font keeps it. One that used the deleted file goes back to its
    // own, or its setting would name a file that is gone.
    if (settings['lk.font'] === referenceTo(file)) setSetting('lk.font', '');
  };

  // Radio buttons with the same group name exclude each other across the page, so two pickers
  // shown at once need different names.
  const group = useId();
  // Builds one tile for any of the three sources. A missing setting compares as empty text, so a
  // widget that never had a font picked marks the first tile.
  const choice = (value: string, name: string, onRemove?: () => void) => (
    <FontChoice
      key={value}
      group={group}
      value={value}
      name={name}
      chosen={(settings['lk.font'] ?? '') === value}
      onPick={() => setSetting('lk.font', value)}
      onRemove={onRemove}
    />
  );

  return (
    <PanelFields>
      <Field
        label={translate('גופן')}
        hint={translate('רוב הגופנים המיוחדים לאותיות לועזיות ולמספרים; עברית בהם תוצג ב-Rubik.')}
      >
        <div className="font-choices" role="radiogroup" aria-label={translate('גופן')}>
          {choice('', translate('של הרכיב'))}
          {fontCatalog.map(({ id, name, hebrew }) => choice(id, hebrew ? name + hebrewMark : name))}
          {fonts.map(font => choice(referenceTo(font.file), font.name, () => remove(font)))}
        </div>
      </Field>
      <FontUpload
        onUploaded={async file => {
          // The list comes first, so that the new font has its tile by the time it is chosen.
          await reload();
          setSetting('lk.font', referenceTo(file));
        }}
      />
      <TextColoring widget={widget} setSetting={setSetting} />
    </PanelFields>
  );
}

// untranslated: a letter that the font has, in every language
const hebrewMark = ' · א';

/**
 * The tile's value, the stored setting and the comparison on removal all go through here and so
 * agree: `neon.woff2` becomes `font:neon.woff2`.
 */
const referenceTo = (file: string) => `font:${file}`;

function FontUpload({ onUploaded }: { onUploaded: (file: string) => Promise<void> }) {
  const [busy, setBusy] = useState(false);
  const label = translate('העלאת גופן משלך');
  const hit = useSearchHit(label);

  const upload = async (file: File) => {
    // Looks at the ending alone, in either case: `Neon.TTF` passes and `page.html` is turned down
    // before anything is sent. The `accept` of the button is only a hint to the file dialog, so it
    // can't replace this.
    if (!/\.(woff2|ttf|otf)$/i.test(file.name)) {
      return toast.error(translate('אפשר להעלות רק קובץ גופן: woff2, ttf או otf'));
    }
    setBusy(true);
    const { ok, font, message } = await uploadFont(file);
    // Typed as partial, the font may lack its file name even in an agreeing answer, and without
    // that name there is nothing to refer to.
    if (ok && typeof font?.file === 'string') {
      await onUploaded(font.file);
      toast(translate('הגופן הועלה ונבחר'));
    } else {
      // The host's own message is used only when it refused; an agreeing answer without a font
      // gets the general text.
      toast.error((!ok && message) || translate('הגופן לא הועלה. ודא שזה קובץ גופן תקין.'));
    }
    setBusy(false);
  };

  // Must stand below the hooks, which have to run in the same order whether or not a search hides
  // the row.
  if (hit.hidden) return null;
  return (
    <div className="row" data-search-hit={hit.active ? '' : undefined}>
      <FileButton busy={busy} accept=".woff2,.ttf,.otf" onChoose={([file]) => void upload(file!)}>
        {label}
      </FileButton>
      <span className="small dim ltr">woff2 · ttf · otf</span>
    </div>
  );
}

function TextColoring({ widget, setSetting }: FontPickerProps) {
  const { settings } = widget;
  // Solid is stored as empty text rather than by its name. The colour inputs belong to the
  // gradient alone, and leaving that mode does not clear the colours, so they are there on coming
  // back.
  const mode = textModeOf(settings);
  const label = translate('סגנון צבע הטקסט');
  return (
    <>
      <ChoiceField<TextMode>
        label={label}
        value={mode}
        options={[
          ['solid', translate('צבע אחד')],
          ['gradient', translate('מעבר צבע')],
          ['rainbow', translate('קשת')],
        ]}
        onChange={picked => setSetting('lk.textMode', picked === 'solid' ? '' : picked)}
      />
      {mode === 'gradient' && (
        <div className="row">
          <Field label={translate('מתחיל ב')}>
            <input
              type="color"
              aria-label={translate('צבע ההתחלה')}
              value={colorOr(settings.textColor, '#ffffff')}
              onChange={event => setSetting('textColor', event.target.value, true)}
            />
          </Field>
          <Field label={translate('נגמר ב')}>
            <input
              type="color"
              aria-label={translate('צבע הסוף')}
              value={colorOr(settings['lk.textColor2'], '#ffb648')}
              onChange={event => setSetting('lk.textColor2', event.target.value, true)}
            />
          </Field>
        </div>
      )}
      {mode === 'rainbow' && (
        <p className="small muted">{translate('קשת מתאימה לטקסט קצר: כותרת, שם או מספר.')}</p>
      )}
    </>
  );
}
