import { useState } from 'react';
import { afterPilots, type RunningBundle, type Scenes, type WantedScreen } from '@/core/bundles';
import { tellNotShown } from './elsewhere';

export interface StackProps {
  bundle: RunningBundle;
  moduleName: string;
  scenes: Scenes;
  /** Of all scenes. */
  names?: string[];
  /** The start screen, by default the first of the scenes, and what it receives. */
  screen?: string;
  params?: object;
}

/** Where a stack starts: on its first screen when the one that is asked for may not be shown. */
export function useStart({ bundle, scenes, names = Object.keys(scenes), screen, params }: StackProps): WantedScreen {
  const [start] = useState(() => {
    const allowed = afterPilots({ name: screen ?? names[0], params }, bundle.name, names);
    if (typeof allowed !== 'string' && allowed.name in scenes) return allowed;
    if (screen) setTimeout(tellNotShown);
    return { name: names[0], params };
  });
  return start;
}
