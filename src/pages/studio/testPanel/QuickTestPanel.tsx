/*
 * Shows a row of chips that each set off a test, and a foldable panel with the options for them.
 * The options live here as state: the fields report partial changes, which are merged in, and the
 * event chips are rebuilt from the result on each render. A press therefore sends the event as it
 * was last rendered, as many times as `repeat` says. The VIP and wheel chips take no part in that
 * repetition.
 */
import { type ReactNode, useId, useState, type WheelEvent } from 'react';
import { Icon } from '@/core/kit/drawings/Icon';
import { isolateLtr } from '@/core/model/text/isolateLtr';
import { translate } from '@/core/model/text/translate';
import { useGiftCatalog } from '@/overlay/gifts';
import type { QuickTestPanelProps } from '../contract';
import { eventTests, firstOptions, sendSeries, spinWheel, testVipEntrance } from './quickTests';
import { TestOptionFields } from './TestOptionFields';
import './QuickTestPanel.css';

/** Lets the host act as if something had happened on the stream: the canvas and the overlays respond. */
export function QuickTestPanel({ data }: QuickTestPanelProps) {
  const title = translate('בדיקה מהירה');
  // Links the button to the options for screen readers, and is given to it only while the panel is
  // in the document.
  const panel = useId();
  const [open, setOpen] = useState(false);
  const [options, setOptions] = useState(firstOptions);
  const gifts = useGiftCatalog();
  // Falls back to 1 while the chosen gift isn't in the catalog, and also when its price there is
  // 0.
  const coins = gifts.find(({ name }) => name === options.gift)?.coins || 1;
  const { repeat } = options;
  return (
    <section className="quick-test" aria-label={title}>
      <h2>
        <Icon name="flask" size={16} />
        {title}
      </h2>
      <button
        type="button"
        className="chip"
        aria-expanded={open}
        aria-controls={open ? panel : undefined}
        onClick={() => setOpen(!open)}
      >
        <Icon name="gear" size={15} />
        {translate('אפשרויות')}
      </button>
      {open && (
        <div id={panel} className="quick-test-options">
          <TestOptionFields
            options={options}
            gifts={gifts}
            onChange={change => setOptions(now => ({ ...now, ...change }))}
          />
        </div>
      )}
      <div className="scroll-row quick-test-chips" onWheel={scrollAlong}>
        {eventTests(options, coins).map(({ key, label, event }) => (
          <TestChip key={key} onClick={() => sendSeries(event, repeat)}>
            {label}
            {repeat > 1 && <span className="tabular">{isolateLtr(`×${repeat}`)}</span>}
          </TestChip>
        ))}
        <TestChip onClick={() => testVipEntrance(data.vips)}>{translate('כניסת VIP')}</TestChip>
        <TestChip onClick={spinWheel}>{translate('סיבוב גלגל')}</TestChip>
      </div>
    </section>
  );
}

/** Most mice have one wheel alone, and the chips lie side by side. */
function scrollAlong({ currentTarget: row, deltaX, deltaY }: WheelEvent): void {
  // A wheel or touchpad that moves sideways is left to the browser. In a right-to-left row
  // `scrollLeft` starts at 0 and goes negative, so a turn down by 100 has to subtract 100 to move
  // towards the end.
  if (deltaX === 0) row.scrollLeft += getComputedStyle(row).direction === 'rtl' ? -deltaY : deltaY;
}

function TestChip({ onClick, children }: { onClick: () => void; children: ReactNode }) {
  return (
    <button type="button" className="chip" onClick={onClick}>
      <Icon name="play" size={13} />
      {children}
    </button>
  );
}
