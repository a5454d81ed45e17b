/*
 * Lays out the text buttons and the icon buttons in their variants, sizes and states, for looking
 * at: none of them has a click handler. Both galleries walk the same two lists, one row for each
 * size and one button for each variant, so an entry added to either list shows up in both.
 */
import '../base.css';
import { Button, type ButtonSize, type ButtonVariant } from './Button';
import { IconButton } from './IconButton';

const variants: ButtonVariant[] = ['primary', 'secondary', 'ghost', 'ok', 'danger', 'stop'];
/**
 * undefined is the size without a class of its own, as buttonClass adds one only for a given size.
 * Its row takes the key 'normal'.
 */
const sizes: (ButtonSize | undefined)[] = ['lg', undefined, 'sm'];

export function Buttons() {
  return (
    <div className="page">
      {sizes.map(size => (
        <div key={size ?? 'normal'} className="row">
          {variants.map(variant => (
            <Button key={variant} variant={variant} size={size} icon="play">
              {variant}
            </Button>
          ))}
          <Button size={size}>בלי סמל</Button>
          <Button size={size} busy variant="primary">
            שומר
          </Button>
          <Button size={size} disabled icon="lock">
            נעול
          </Button>
          <Button size={size} disabled variant="primary">
            נעול
          </Button>
        </div>
      ))}
      <Button block variant="primary" title="כל הרוחב">
        כל הרוחב
      </Button>
    </div>
  );
}

export function IconButtons() {
  return (
    <div className="page">
      {sizes.map(size => (
        <div key={size ?? 'normal'} className="row">
          {variants.map(variant => (
            <IconButton key={variant} variant={variant} size={size} icon="edit" label={variant} />
          ))}
          <IconButton size={size} icon="trash" label="נעול" disabled />
        </div>
      ))}
    </div>
  );
}
