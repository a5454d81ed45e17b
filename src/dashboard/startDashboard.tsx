import { createRoot } from 'react-dom/client';
import { Dashboard } from './Dashboard';

export function startDashboard(): void {
  createRoot(document.getElementById('root')!).render(<Dashboard />);
}
