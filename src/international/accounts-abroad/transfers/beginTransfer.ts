import type { Navigation } from '@/core/navigation';
import { abroad, type Conta } from '../frame/store';
import type { Draft } from './draft';
import { emptyTransfer, transferFlow } from './flow';

/** A new transfer begins with nothing of the last one, but for what is `known`. Only a phone that is enabled may make it. */
export function beginTransfer(conta: Conta, navigation: Navigation, known?: Partial<Draft>): void {
  if (abroad.getState().autorizado === 'S') transferFlow.begin({ ...emptyTransfer(conta), ...known }, navigation);
  else navigation.navigate('HabilitarDispositivo');
}
