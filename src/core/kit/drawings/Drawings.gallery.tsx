/*
 * Two plain pages of the kit's drawings for looking them over by eye. One walks the list of icon
 * names, so a name added there turns up without a change here; the other puts the mark and the
 * mascot side by side at several sizes.
 */
import '../base.css';
import { Icon } from './Icon';
import { iconNames } from './iconNames';
import { Logo } from './Logo';
import { Mascot } from './Mascot';

export function Icons() {
  return (
    <div className="page">
      <ul className="grid" style={{ '--col': '96px' } as React.CSSProperties}>
        {iconNames.map(name => (
          <li key={name} className="stack stack-sm" style={{ alignItems: 'center' }}>
            <Icon name={name} size={32} />
            <span className="row" style={{ gap: 6 }}>
              <Icon name={name} size={16} />
              <span className="dim small ltr">{name}</span>
            </span>
          </li>
        ))}
      </ul>
    </div>
  );
}

export function BrandMark() {
  return (
    <div className="page">
      <div className="row">
        <Logo size={160} />
        <Logo size={38} />
        <strong className="ltr">TAVRO</strong>
        <Logo size={20} />
        <Mascot size={200} />
        <Mascot />
      </div>
    </div>
  );
}
