import { useState } from 'react';
import { afterRules, type RunningBundle, type Scenes, type WantedScreen } from '@/core/bundles';
import { tellNotShown } from './elsewhere';

export interface StackProps {
  bundle: RunningBundle;
  moduleName: string;
  scenes: Scenes;
  /** By default the names of all scenes. */
  names?: string[];
  /** The start screen with its parameters. By default it is the first scene. */
  screen?: string;
  params?: object;
}

/** Falls back to the first screen if the customer's pilots refuse the wanted one. */
export function useStart({ bundle, scenes, names = Object.keys(scenes), screen, params }: StackProps): WantedScreen {
  const [start] = useState(() => {
    const allowed = afterRules({ name: screen ?? names[0], params }, bundle.name, names);
    if (typeof allowed !== 'string' && allowed.name in scenes) return allowed;
    if (screen) setTimeout(tellNotShown);
    return { name: names[0], params };
  });
  return start;
}
