import type { ReactNode } from 'react';
import { createPageStore, usePageStore } from '@/core/kit/pageStore';
import { FoldedSection } from './FoldedSection';

/** By their titles: a section that was folded for one widget is folded for the next one too. */
const collapsedSections = createPageStore<ReadonlySet<string>>(new Set());

export function foldSection(title: string, open: boolean): void {
  const titles = new Set(collapsedSections.get());
  if (open) titles.delete(title);
  else titles.add(title);
  collapsedSections.set(titles);
}

interface InspectorSectionProps {
  title: string;
  aside?: ReactNode;
  children: ReactNode;
}

/** One of the large sections around a widget's settings. */
export function InspectorSection({ title, ...section }: InspectorSectionProps) {
  const open = !usePageStore(collapsedSections).has(title);
  return <FoldedSection {...section} title={title} open={open} onFold={next => foldSection(title, next)} />;
}
