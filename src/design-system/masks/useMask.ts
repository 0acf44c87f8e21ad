import { useMemo } from 'react';
import { onLog } from '../log';
import { isVizMask, type Mask } from './core-mask';
import { DefaultMasks, type MaskName } from './default-masks';

export type MaskType = MaskName | Mask | { name?: MaskName; settings?: object };

function findMask(type?: MaskType): Mask | undefined {
  if (isVizMask(type)) return type;
  if (!type || (typeof type !== 'string' && Object.keys(type).length === 0)) return undefined;
  const { name, settings = {} } = typeof type === 'object' ? type : { name: type };
  const MaskClass = name && DefaultMasks[name];
  if (!MaskClass) {
    onLog({ description: `Type named ${name ?? ''} doesn't exist`, origin: 'TextField', type: 'warning', timeStamp: Date.now() });
    return undefined;
  }
  const mask: Mask = new MaskClass();
  mask.setSettings?.(settings);
  return mask;
}

/** Accepts a mask's name, its name with options, or a custom mask. The result stays the same as long as the value does. */
export const useMask = (type?: MaskType) => useMemo(() => findMask(type), [type]);
