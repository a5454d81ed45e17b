import { translate } from '@/core/model/text/translate';
import { TextLine } from '@/overlay/text/TextLine';

interface LevelTextProps {
  level: number;
  /** On a background that isn't the streamer's. */
  ownColor?: boolean;
}

/** The new level in words. */
export const LevelText = ({ level, ownColor = false }: LevelTextProps) => (
  <b className="lu-level" data-own-color={ownColor ? '' : undefined}>
    <TextLine whole text={translate('רמה {0}', level)} />
  </b>
);
