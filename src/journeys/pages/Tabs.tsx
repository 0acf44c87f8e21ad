import { type ReactNode, useState } from 'react';
import { KovTabView } from '@/ui-kit/basics/KovTabView';

interface Props {
  /** The content is a `TabPage` or a list. It is mounted when its tab is first opened. */
  tabs: { title: string; content: ReactNode }[];
  /** Leave it out if the tabs should manage the selection themselves. */
  index?: number;
  onChange?(index: number): void;
}

/** Use it in a screen that has no padding and doesn't scroll. With a single tab there is no tab bar. */
export function Tabs({ tabs, index, onChange }: Props) {
  const [own, setOwn] = useState(0);
  if (tabs.length < 2) return tabs[0]?.content;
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
