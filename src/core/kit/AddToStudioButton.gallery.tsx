import type { AppData } from '../model/data/appData';
import { newWidget } from '../model/widgets/newWidget';
import { AddToStudioButton } from './AddToStudioButton';
import './base.css';
import { Toaster } from './windows/Toaster';

const data = {
  activeProfileId: 'p',
  profiles: [{ id: 'p', widgets: [newWidget('wheel')] }],
} as unknown as AppData;

/** There already, and not yet; without a host adding fails and says so. */
export function Studio() {
  return (
    <div className="page">
      <div className="row">
        <AddToStudioButton data={data} kind="wheel" what="הגלגל" />
        <AddToStudioButton data={data} kind="poll" what="הסקר" />
      </div>
      <Toaster />
    </div>
  );
}
