import type { ReactNode } from 'react';
import type { Answer } from '@/core/host/hostRequest';
import type { LiveClient } from '@/core/live/liveClient';
import type { AppData, Profile, ProfileTheme } from '@/core/model/data/appData';
import type { CloudConfig } from '@/core/model/service/cloudConfigSchema';
import type { Axis } from '@/core/model/studio/arrange';
import type { StackMove, StudioDoc } from '@/core/model/studio/studioDoc';
import type { Orientation, WidgetKind, WidgetRecord } from '@/core/model/widgets/widget';
import type { WidgetPreset } from '@/core/model/widgets/widgetCatalogue';
import type { SaveState } from '@/core/saving/saveQueue';
import type { CanvasPrefs } from '@/core/studio/canvasPrefs';

/**
 * Changes the layout of the active profile: a function of `core/model/studio/studioDoc`, or any that answers the same
 * document when there is nothing to change. Changes that follow each other with the same `key` are one step to undo.
 */
export type Commit = (change: (doc: StudioDoc) => StudioDoc, key?: string) => void;

/** What `useStudioDoc` answers. */
export interface StudioEdit {
  profile: Profile | undefined;
  /** What is drawn: during a drag the layout as it would be. */
  view: StudioDoc;
  /** What changes begin with. */
  doc: StudioDoc;
  canUndo: boolean;
  canRedo: boolean;
  saveState: SaveState;
  commit: Commit;
  /** Answer whether there was a step. */
  undo(): boolean;
  redo(): boolean;
  /** With the document that its steps are made from, which may be older than what is stored by now. */
  beginGesture(start: StudioDoc): void;
  drawGesture(doc: StudioDoc): void;
  /** Without a document everything is back where it was. */
  endGesture(final?: StudioDoc): void;
  /** Sends what still waits. Await it before the host is asked to do something with the profile. */
  flush(): Promise<Answer>;
  /** Answers once the name is stored, or has failed, which the document itself reports. */
  rename(name: string): Promise<Answer>;
}

/* What the page hands to its parts. The functions stay the same ones during a drag and whatever happens on the stream. */

export interface InspectorProps {
  doc: StudioDoc;
  selection: string[];
  orientation: Orientation;
  data: AppData;
  profileName: string;
  commit: Commit;
  onSelection: (ids: string[]) => void;
  onDuplicate: (ids: string[]) => void;
  onDelete: (ids: string[]) => void;
}

export type LayerAction = 'rename' | 'duplicate' | 'visible' | 'lock' | 'delete' | StackMove;
export type DropPlace = 'above' | 'below';

export interface LayersPanelProps {
  /** From the back to the front. */
  widgets: WidgetRecord[];
  selection: string[];
  renameId: string | null;
  onSelect: (id: string, additive: boolean) => void;
  onAction: (id: string, action: LayerAction) => void;
  onRename: (id: string, name: string) => void;
  onRenameDone: () => void;
  onReorder: (id: string, target: string, place: DropPlace) => void;
  onAdd: () => void;
}

/** The layers panel shows it at a row, and the page where a widget was clicked on the canvas. */
export interface LayerMenuProps {
  widget: WidgetRecord;
  onAction: (action: LayerAction) => void;
  onClose: () => void;
}

export interface StudioHeaderProps {
  profiles: Profile[];
  profile: Profile;
  orientation: Orientation;
  onOrientation: (orientation: Orientation) => void;
  /** Overlays open in this orientation. */
  presence: number;
  onCopy: () => void;
  onSwitch: (profileId: string) => void;
  onCreate: () => void;
  onRename: () => void;
  onDuplicate: () => void;
  onDelete: () => void;
}

/**
 * What `profiles/useProfileCommands(studio, data)` answers: the commands of the header's menu, and the dialog that
 * asks for a name while one does.
 */
export interface ProfileCommands
  extends Pick<StudioHeaderProps, 'onSwitch' | 'onCreate' | 'onRename' | 'onDuplicate' | 'onDelete'> {
  dialog: ReactNode;
}

/** `catalogue/addFromCatalogue`: adds the widget, tells so, and answers its id for the selection. */
export type AddFromCatalogue = (commit: Commit, kind: WidgetKind, preset?: WidgetPreset) => string;

export interface CatalogueDialogProps {
  client: LiveClient;
  theme: ProfileTheme;
  wheelSegments: string[];
  /** How many widgets of each kind are on the canvas. */
  counts: Partial<Record<WidgetKind, number>>;
  onAdd: (kind: WidgetKind, preset?: WidgetPreset) => void;
  onClose: () => void;
  control?: CloudConfig['catalogue'];
}

export interface QuickTestPanelProps {
  data: AppData;
}

export interface CanvasToolbarProps {
  canUndo: boolean;
  canRedo: boolean;
  onUndo: () => void;
  onRedo: () => void;
  zoom: number;
  onZoom: (zoom: number) => void;
  prefs: CanvasPrefs;
  onPrefs: (change: Partial<CanvasPrefs>) => void;
  hasSelection: boolean;
  onCenter: (axis: Axis) => void;
  onFill: () => void;
  orientation: Orientation;
  saveState: SaveState;
}
