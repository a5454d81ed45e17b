import {
  type ReactNode,
  useDeferredValue,
  useEffect,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import { Tabs } from '@/core/kit/controls/Tabs';
import { SearchContext } from '@/core/kit/search/search';
import type { AppData, ProfileTheme } from '@/core/model/data/appData';
import { goalInAccent } from '@/core/model/goals/goalInAccent';
import { translate } from '@/core/model/text/translate';
import type { WidgetSettings as Settings, WidgetRecord } from '@/core/model/widgets/widget';
import { useUnmoved } from '@/core/studio/useUnmoved';
import { FontPicker } from './fonts/FontPicker';
import { foldSection, InspectorSection } from './InspectorSection';
import { KindSettingsPanel } from './KindSettingsPanel';
import { useLookGlowJump } from './look/glowJump';
import { LookSettings, type LookSettingsProps } from './look/LookSettings';
import { SettingsSearch } from './SettingsSearch';

export type SettingsTab = 'look' | 'content';

interface WidgetSettingsProps extends Pick<LookSettingsProps, 'onApplyGlowToAll'> {
  widget: WidgetRecord;
  /** Of its profile. */
  theme?: ProfileTheme;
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
export function WidgetSettings({ widget, all, onChange, onApplyGlowToAll, ...shown }: WidgetSettingsProps) {
  const { data, theme, tabs, children } = shown;
  const [search, setSearch] = useState('');
  const ready = useReady();
  const lookTitle = translate('המראה בשידור');
  useLookGlowJump(() => (tabs ? tabs.onChange('look') : foldSection(lookTitle, true)));

  // Nor does a drag on the canvas, or the stream, which draw the host anew many times a second.
  const unmoved = useUnmoved(all);
  const stored = unmoved.find(({ id }) => id === widget.id) ?? widget;
  const edited = useMemo(() => {
    const settings = goalInAccent(stored.kind, stored.settings, theme?.accent);
    return settings === stored.settings ? stored : { ...stored, settings };
  }, [stored, theme?.accent]);
  const { setSetting, setSettings, applyGlow } = useSetters(widget.id, onChange, onApplyGlowToAll);
  const glowsAll = onApplyGlowToAll !== undefined;
  const look = useMemo(
    () => (
      <>
        <LookSettings
          widget={edited}
          setSetting={setSetting}
          setSettings={setSettings}
          accent={theme?.accent}
          cards={theme?.style}
          onApplyGlowToAll={glowsAll ? applyGlow : undefined}
        />
        <FontPicker widget={edited} setSetting={setSetting} />
      </>
    ),
    [edited, theme, glowsAll, setSetting, setSettings, applyGlow],
  );
  const content = useMemo(
    () => <KindSettingsPanel widget={edited} all={unmoved} {...{ data, setSetting, setSettings }} />,
    [edited, unmoved, data, setSetting, setSettings],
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

const longestWaitMs = 300;

/**
 * Dozens of fields and drawings come when the page has a moment, so that the click that chose the widget doesn't wait
 * for them. Beside a busy stream it may have none for seconds, and they come all the same.
 */
function useReady(): boolean {
  const hasTime = useDeferredValue(true, false);
  const [isLate, setLate] = useState(false);
  useEffect(() => {
    if (hasTime) return;
    const timer = setTimeout(() => setLate(true), longestWaitMs);
    return () => clearTimeout(timer);
  }, [hasTime]);
  return hasTime || isLate;
}

/** What panels write with; the same functions as long as the widget is the same. */
function useSetters(
  id: string,
  onChange: WidgetSettingsProps['onChange'],
  onApplyGlowToAll: WidgetSettingsProps['onApplyGlowToAll'],
) {
  const latest = useRef({ onChange, onApplyGlowToAll });
  useLayoutEffect(() => {
    latest.current = { onChange, onApplyGlowToAll };
  });
  return useMemo(() => {
    const setSettings = (change: Settings, dragged?: string) =>
      latest.current.onChange(change, dragged && `set:${id}:${dragged}`);
    return {
      setSettings,
      setSetting: (key: string, value: unknown, continuous?: boolean) =>
        setSettings({ [key]: value }, continuous ? key : undefined),
      applyGlow: (glow: Settings) => latest.current.onApplyGlowToAll?.(glow),
    };
  }, [id]);
}
