/*
 * Shows the controls for a design: saved styles, which parts are visible, and the settings of each
 * visible part. Nothing is stored here; each control reads its value from design and reports a
 * change through onChange, from where the new design comes back as a prop. Changes to the look
 * pass through set and those of visibility through turn, while the message and a saved style call
 * onChange directly. A part that is switched off loses its controls but keeps its values, so they
 * are back when it is switched on again.
 */
import { TextField } from '@/core/forms/TextField';
import { Button } from '@/core/kit/controls/Button';
import {
  type ScreenCardLook,
  screenCardDefaults,
  screenCardFrames,
  screenCardShapes,
  screenNameEffects,
} from '@/core/model/automations/screenLooks';
import type { LookStyle } from '@/core/model/data/appData';
import { currentLanguage, translate } from '@/core/model/text/translate';
import { CardName } from '@/overlay/clips/CardName';
import { CardPicture } from '@/overlay/clips/CardPicture';
import type { Design } from './design';
import { LookGroup } from './LookGroup';
import { LookSlider } from './LookSlider';
import { LookTiles } from './LookTiles';
import { FRAME_LABELS, NAME_EFFECT_LABELS, SHAPE_LABELS } from './lookLabels';
import { SavedStyles } from './SavedStyles';
import { SwatchPicker } from './SwatchPicker';

/**
 * The component is fully controlled: if the parent ignores a change, the controls keep showing the
 * old value.
 */
interface LookControlsProps {
  design: Design;
  /**
   * Gets only the changed fields of the design, but look and show always as whole objects, because
   * the parent merges just the top level.
   */
  onChange: (changes: Partial<Design>) => void;
  styles: readonly LookStyle[];
  /** The sample viewer's. */
  name: string;
}

/** On the samples there is no room for more. */
const sampleSize = { avatarSize: 40, frameWidth: 9 };

export function LookControls({ design, onChange, styles, name }: LookControlsProps) {
  const { look, show, message } = design;
  // Spreads the current look first. Passing { nameSize: 20 } alone would replace the look and drop
  // its colours, frame and positions.
  const set = (changes: Partial<ScreenCardLook>) => onChange({ look: { ...look, ...changes } });
  // The same for visibility: one part changes, and the others are carried along.
  const turn = (part: keyof LookStyle['show'], on: boolean) => onChange({ show: { ...show, [part]: on } });
  // A button that can only switch a part off. It sits in the head of that part's group and
  // vanishes with it, so the way back is the row of chips.
  const hide = (part: keyof LookStyle['show'], label: string) => (
    <Button size="sm" variant="ghost" onClick={() => turn(part, false)}>
      {label}
    </Button>
  );
  // One slider for two places: it stands in the message's group if both message and gift are
  // shown, and in a group of its own if the gift is shown without the message. The two conditions
  // exclude each other, so it never appears twice.
  const giftSize = (
    <LookSlider
      label={translate('גודל המתנה')}
      value={look.giftSize}
      min={12}
      max={80}
      onChange={giftSize => set({ giftSize })}
    />
  );
  // The order of the keys is the order of the chips. Each key must also be a key of show, since
  // the chips use it both to read and to turn the part.
  const parts = {
    avatar: translate('תמונת הצופה'),
    name: translate('השם'),
    gift: translate('תמונת המתנה'),
    text: translate('ההודעה'),
  };

  // A saved style is laid over screenCardDefaults and not over the current look, so a field that
  // the style lacks gets its default instead of a leftover from the design before; the message
  // stays as it is. The samples of shapes are drawn without a frame, those of frames with the
  // chosen shape. The slider for the frame's width is left out for the frames "none" and "cyber",
  // and falls back to the default width where the look has none.
  return (
    <div className="sd-controls">
      <SavedStyles
        styles={styles}
        design={design}
        onApply={style => onChange({ look: { ...screenCardDefaults, ...style.look }, show: style.show })}
      />

      <LookGroup title={translate('מה מוצג')}>
        <div className="row sd-chips">
          {(Object.keys(parts) as (keyof typeof parts)[]).map(part => (
            <button
              key={part}
              type="button"
              className="chip"
              aria-pressed={show[part]}
              onClick={() => turn(part, !show[part])}
            >
              {parts[part]}
            </button>
          ))}
        </div>
      </LookGroup>

      {show.avatar && (
        <>
          <LookGroup title={translate('צורת התמונה')}>
            <LookTiles
              label={translate('צורת התמונה')}
              value={look.shape}
              options={screenCardShapes}
              names={SHAPE_LABELS()}
              sample={shape => <Sample name={name} look={{ ...look, shape, frame: 'none' }} />}
              onChange={shape => set({ shape })}
            />
          </LookGroup>
          <LookGroup title={translate('מסגרת')}>
            <LookTiles
              label={translate('מסגרת')}
              value={look.frame}
              options={screenCardFrames}
              names={FRAME_LABELS()}
              sample={frame => <Sample name={name} look={{ ...look, frame }} />}
              onChange={frame => set({ frame })}
            />
            <SwatchPicker
              label={translate('צבע המסגרת')}
              value={look.frameColor}
              onChange={frameColor => set({ frameColor })}
            />
            {look.frame !== 'none' && look.frame !== 'cyber' && (
              <LookSlider
                label={translate('עובי המסגרת')}
                value={look.frameWidth ?? screenCardDefaults.frameWidth!}
                min={0}
                max={20}
                unit="%"
                onChange={frameWidth => set({ frameWidth })}
              />
            )}
            <LookSlider
              label={translate('גודל התמונה')}
              value={look.avatarSize}
              min={24}
              max={160}
              onChange={avatarSize => set({ avatarSize })}
            />
          </LookGroup>
        </>
      )}

      {show.name && (
        <LookGroup title={translate('השם')} action={hide('name', translate('הסתר את השם'))}>
          <LookTiles
            label={translate('השם')}
            value={look.nameEffect}
            options={screenNameEffects}
            names={NAME_EFFECT_LABELS()}
            sample={nameEffect => (
              <CardName look={{ ...look, nameEffect }} name="Aa" style={{ fontSize: 24 }} />
            )}
            onChange={nameEffect => set({ nameEffect })}
          />
          <SwatchPicker
            label={translate('צבע השם')}
            value={look.nameColor}
            onChange={nameColor => set({ nameColor })}
          />
          <LookSlider
            label={translate('גודל השם')}
            value={look.nameSize}
            min={8}
            max={40}
            onChange={nameSize => set({ nameSize })}
          />
        </LookGroup>
      )}

      {show.text && (
        <LookGroup title={translate('ההודעה')} action={hide('text', translate('הסתר את ההודעה'))}>
          <TextField
            label={translate('ההודעה')}
            hint={translate(
              '{שם} – שם הצופה · {המתנה} – שם המתנה (למשל "האריה") · {מתנה} – בלי ה׳ הידיעה · {כמות} – כמה נשלחו',
            )}
            placeholder={translate('תודה על {המתנה}!')}
            maxLength={120}
            value={message}
            onChange={text => onChange({ message: text })}
          />
          <SwatchPicker
            label={translate('צבע ההודעה')}
            value={look.textColor}
            onChange={textColor => set({ textColor })}
          />
          <LookSlider
            label={translate('גודל ההודעה')}
            value={look.textSize}
            min={8}
            max={32}
            onChange={textSize => set({ textSize })}
          />
          {show.gift && giftSize}
        </LookGroup>
      )}
      {!show.text && show.gift && <LookGroup title={translate('המתנה')}>{giftSize}</LookGroup>}

      <LookGroup
        title={translate('מיקום')}
        action={
          <Button size="sm" variant="ghost" onClick={() => set(middle)}>
            {translate('למרכז')}
          </Button>
        }
      >
        {show.avatar && (
          <Offsets
            vertical={[translate('תמונה: למעלה / למטה'), look.avatarY, avatarY => set({ avatarY })]}
            horizontal={[translate('תמונה: ימינה / שמאלה'), look.avatarX, avatarX => set({ avatarX })]}
          />
        )}
        {(show.text || show.name) && (
          <Offsets
            vertical={[translate('טקסט: למעלה / למטה'), look.textY, textY => set({ textY })]}
            horizontal={[translate('טקסט: ימינה / שמאלה'), look.textX, textX => set({ textX })]}
          />
        )}
      </LookGroup>
    </div>
  );
}

/**
 * The sample sizes come last in the spread and so win over the look's own: a picture set to 120 is
 * still drawn at 40 in its tile, and moving the size slider doesn't change the tiles.
 */
const Sample = ({ look, name }: { look: ScreenCardLook; name: string }) => (
  <CardPicture look={{ ...look, ...sampleSize }} name={name} avatar="" />
);

const { avatarX, avatarY, textX, textY } = screenCardDefaults;
/**
 * What the button for centring sets: just the four offsets, taken from the defaults, so that
 * sizes, colours and effects survive it. A changed default position moves this target along.
 */
const middle = { avatarX, avatarY, textX, textY };

/**
 * A tuple, so that each use of Offsets fits on a line; the order counts, as the sliders below read
 * it by index.
 */
type Offset = [label: string, value: number, onChange: (value: number) => void];

/** The thumb moves the way that the element does, whichever way the page runs. */
const Offsets = ({ vertical, horizontal }: { vertical: Offset; horizontal: Offset }) => {
  // Turns a stored offset into a slider position and back, as flipping the sign twice gives the
  // start again. On a right-to-left page a stored 20 shows as -20, and dragging the thumb to -30
  // stores 30. The range from -50 to 50 is symmetric, so a flipped value stays within it.
  // Subtracting from 0 keeps a zero from becoming -0.
  const turned = (offset: number) => (currentLanguage().dir === 'rtl' ? 0 - offset : offset);
  // Only the horizontal slider is turned, on its value and on its change alike; turning one of
  // them alone would make the thumb jump to the other side. Up and down don't depend on the
  // direction of the page.
  return (
    <div className="fields">
      <LookSlider label={vertical[0]} value={vertical[1]} min={-50} max={50} onChange={vertical[2]} />
      <LookSlider
        label={horizontal[0]}
        value={turned(horizontal[1])}
        min={-50}
        max={50}
        onChange={position => horizontal[2](turned(position))}
      />
    </div>
  );
};
