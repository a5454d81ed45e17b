import { useEffect, useRef } from 'react';
import { IconButton } from '@/core/kit/controls/IconButton';
import { translate } from '@/core/model/text/translate';
import { fontStack, loadFont } from '@/overlay/fonts';
import { PickOne } from '../look/PickOne';
import { useNearView } from '../useNearView';

interface FontChoiceProps {
  /** A value of `lk.font`; empty for the widget's own font. */
  value: string;
  name: string;
  /** The radio group that it is one of. */
  group: string;
  chosen: boolean;
  onPick: () => void;
  /** Only uploaded fonts can go. */
  onRemove?: () => void;
}

/** Its letters are as wide as they are high. */
const widestFont = 'pressstart';

export function FontChoice({ value, name, group, chosen, onPick, onRemove }: FontChoiceProps) {
  const tile = useRef<HTMLDivElement>(null);
  // There are dozens of them, and each is a file.
  const near = useNearView(tile);
  useEffect(() => {
    if (value && near) void loadFont(value);
  }, [value, near]);
  return (
    <div ref={tile} className="font-choice">
      <PickOne className="font-tile" group={group} tip={name} label={name} checked={chosen} onPick={onPick}>
        <span
          dir="ltr"
          data-wide={value === widestFont ? '' : undefined}
          style={{ fontFamily: fontStack(value) ?? undefined }}
        >
          Aa 123
        </span>
        <span className="cut" dir="auto">
          {name}
        </span>
      </PickOne>
      {onRemove && <IconButton size="sm" icon="trash" label={translate('מחק את הגופן')} onClick={onRemove} />}
    </div>
  );
}
