/** The made-up viewers behind the test buttons: they show on a stream, but enter no record that outlives it. */
const testViewers: ReadonlySet<string> = new Set(['test_viewer', 'test_user']);

export const isTestViewer = ({ id }: { id: string }): boolean => testViewers.has(id);
