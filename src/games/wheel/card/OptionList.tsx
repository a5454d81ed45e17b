/*
 * Shows the options as rows that can be edited, moved, deleted and pasted into. The list belongs
 * to the parent: each action here builds a new array and hands it to onChange, and the rows are
 * drawn again from what comes back. An option holds its text and its slice together, so odds,
 * colour and automation travel with the text when it is moved.
 */
import { Button } from '@/core/kit/controls/Button';
import { toast } from '@/core/kit/windows/toast';
import type { AppData } from '@/core/model/data/appData';
import { translate } from '@/core/model/text/translate';
import { fewestOptions, mostOptions, oddsPercents } from '../rules';
import { SliceExtras } from './SliceExtras';
import { WheelSliceRow } from './WheelSliceRow';
import { moveOption, newOption, pasteWheelLines, type WheelOption } from './wheelForm';
import './OptionList.css';

interface OptionListProps {
  options: readonly WheelOption[];
  /**
   * Gets the complete new list, not just the option that changed.
   */
  onChange: (options: WheelOption[]) => void;
  data: AppData;
  /** Whether each option also shows its odds, colour and automation. */
  detailed: boolean;
  /**
   * Passed on to the extras, where it decides whether the payout can be set.
   */
  betOn: boolean;
}

/** The options in the order of the wheel. */
export function OptionList({ options, onChange, data, detailed, betOn }: OptionListProps) {
  // Worked out for the whole list before the rows, since the share of one option depends on the
  // weights of the others. Options without text are counted here as well.
  const percents = oddsPercents(options.map(({ slice }) => slice.weight));
  // Blocks only the button. A paste is cut to size by pasteWheelLines, which reports it as isCut.
  const isFull = options.length >= mostOptions;

  // True tells the row that the text was spread over the options; false means that nothing was
  // changed here.
  const paste = (index: number, text: string): boolean => {
    const pasted = pasteWheelLines(options, index, text);
    if (!pasted) return false;
    onChange(pasted.options);
    if (pasted.isCut) toast.info(translate('נכנסו רק {0} אפשרויות, זה המקסימום בגלגל', mostOptions));
    return true;
  };
  return (
    <>
      <ol className="wheel-options">
        {options.map((option, index) => {
          // Merges one level deep, so a new slice replaces the old one whole. The extras therefore
          // spread option.slice before their own change, or the other fields of the slice would be
          // lost.
          const change = (changed: Partial<WheelOption>) =>
            onChange(options.with(index, { ...option, ...changed }));
          // The key is the place in the list, so after a move or a delete React reuses the row at
          // that place for another option. State kept inside a row would stay behind and not
          // follow its option.
          return (
            <WheelSliceRow
              key={index}
              {...{ option, index }}
              isLast={index === options.length - 1}
              canDelete={options.length > fewestOptions}
              onText={text => change({ text })}
              onPaste={text => paste(index, text)}
              onMove={by => onChange(moveOption(options, index, by))}
              onDelete={() => onChange(options.toSpliced(index, 1))}
            >
              {detailed && (
                <SliceExtras
                  slice={option.slice}
                  number={index + 1}
                  percent={percents[index] ?? 0}
                  {...{ data, betOn }}
                  onChange={changed => change({ slice: { ...option.slice, ...changed } })}
                />
              )}
            </WheelSliceRow>
          );
        })}
      </ol>
      <Button icon="plus" disabled={isFull} onClick={() => onChange([...options, newOption()])}>
        {isFull ? translate('הגעת למקסימום של {0} אפשרויות', mostOptions) : translate('הוסף אפשרות')}
      </Button>
    </>
  );
}
