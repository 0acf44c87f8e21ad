import { type ReactNode, useState } from 'react';
import { KovTabView } from '@/ui-kit/basics/KovTabView';

interface Props {
  /** Each content is a `TabPage` or a list, and is drawn when its tab is first shown. */
  tabs: { title: string; content: ReactNode }[];
  /** Without it the tabs keep their own place, from the first on. */
  index?: number;
  onChange?(index: number): void;
}

/** Fills a screen that doesn't scroll by itself and has no padding. One tab alone needs no bar. */
export function Tabs({ tabs, index, onChange }: Props) {
  const [own, setOwn] = useState(0);
  if (tabs.length === 1) return tabs[0].content;
  return (
    <KovTabView
      navigationState={{ index: index ?? own, routes: tabs.map(({ title }) => ({ key: title, title })) }}
      renderScene={(scene) => tabs[scene.index].content}
      onIndexChange={(next) => {
        setOwn(next);
        onChange?.(next);
      }}
    />
  );
}
