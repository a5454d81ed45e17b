import { type ReactNode, useDeferredValue, useState } from 'react';
import { SearchContext } from '@/core/kit/search';
import { Tabs } from '@/core/kit/Tabs';
import type { AppData } from '@/core/model/data/appData';
import { translate } from '@/core/model/text/translate';
import type { WidgetSettings as Settings, WidgetRecord } from '@/core/model/widgets/widget';
import { FontPicker } from './fonts/FontPicker';
import { foldSection, InspectorSection } from './InspectorSection';
import { KindSettingsPanel } from './KindSettingsPanel';
import { useLookGlowJump } from './look/glowJump';
import { LookSettings, type LookSettingsProps } from './look/LookSettings';
import { SettingsSearch } from './SettingsSearch';

export type SettingsTab = 'look' | 'content';

interface WidgetSettingsProps extends Pick<LookSettingsProps, 'accent' | 'onApplyGlowToAll'> {
  widget: WidgetRecord;
  /** All widgets of its profile. */
  all: WidgetRecord[];
  data: AppData;
  /** `step` is there while a slider is dragged or a text typed: changes with the same one are a single undo step. */
  onChange: (change: Settings, step?: string) => void;
  /** Two tabs in place of sections that fold. */
  tabs?: { value: SettingsTab; onChange: (tab: SettingsTab) => void };
  /** Sections of the host itself, which come first and take part in the search. */
  children?: ReactNode;
}

/** Everything that is set up about one widget, its content and its look, with a search over it. */
export function WidgetSettings({
  widget,
  all,
  data,
  accent,
  onChange,
  onApplyGlowToAll,
  tabs,
  children,
}: WidgetSettingsProps) {
  const [search, setSearch] = useState('');
  // Dozens of fields and drawings: the click that chose the widget doesn't wait for them.
  const ready = useDeferredValue(true, false);
  const lookTitle = translate('המראה בשידור');
  useLookGlowJump(() => (tabs ? tabs.onChange('look') : foldSection(lookTitle, true)));

  const setSetting = (key: string, value: unknown, continuous?: boolean) =>
    onChange({ [key]: value }, continuous ? `set:${widget.id}:${key}` : undefined);
  const look = (
    <>
      <LookSettings
        widget={widget}
        setSetting={setSetting}
        accent={accent}
        onApplyGlowToAll={onApplyGlowToAll}
      />
      <FontPicker widget={widget} setSetting={setSetting} />
    </>
  );
  const content = (
    <KindSettingsPanel
      widget={widget}
      all={all}
      data={data}
      setSetting={setSetting}
      setSettings={change => onChange(change)}
    />
  );

  const searching = search.trim() !== '';
  return (
    <>
      <SettingsSearch value={search} onChange={setSearch} />
      {tabs && !searching && (
        <Tabs
          label={translate('הגדרות')}
          {...tabs}
          tabs={[
            { id: 'look', label: translate('מראה'), icon: 'sparkle' },
            { id: 'content', label: translate('תוכן'), icon: 'edit' },
          ]}
        />
      )}
      <SearchContext value={search}>
        {children}
        {ready && !tabs && (
          <>
            <InspectorSection title={translate('תוכן והתנהגות')}>{content}</InspectorSection>
            <InspectorSection title={lookTitle}>{look}</InspectorSection>
          </>
        )}
        {ready && tabs && (searching || tabs.value === 'look') && look}
        {ready && tabs && (searching || tabs.value === 'content') && content}
      </SearchContext>
    </>
  );
}
