import { Segmented } from '@/core/kit/controls/Segmented';
import { SwitchRow } from '@/core/kit/controls/SwitchRow';
import type { RowCount } from './storySettings';

interface RankingChoiceProps {
  title: string;
  /** What is asked about the number of rows. */
  label: string;
  value: RowCount;
  onChange: (value: RowCount) => void;
}

/** Whether a ranking is in the picture, and how long it is. */
export function RankingChoice({ title, label, value, onChange }: RankingChoiceProps) {
  return (
    <div className="story-ranking">
      <SwitchRow title={title} checked={value > 0} onChange={on => onChange(on ? 3 : 0)} />
      {value > 0 && <CountPicker label={label} value={value} onChange={onChange} />}
    </div>
  );
}

const CountPicker = ({ label, value, onChange }: Omit<RankingChoiceProps, 'title'>) => (
  <Segmented<RowCount>
    label={label}
    value={value}
    onChange={onChange}
    options={[
      [3, 3],
      [5, 5],
      [10, 10],
    ]}
  />
);
