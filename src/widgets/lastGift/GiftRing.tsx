import type { LastGiftTheme } from './themes';

/** What turns behind the gift; the styles draw most of it. */
export const GiftRing = ({ ring }: Pick<LastGiftTheme, 'ring'>) =>
  ring === 'none' ? null : (
    <i className="lg-ring" data-ring={ring}>
      <i className="lg-turning" />
    </i>
  );
