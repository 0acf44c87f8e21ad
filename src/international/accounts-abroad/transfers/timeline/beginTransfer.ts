import type { Navigation } from '@/core/navigation';
import { abroad, type Conta } from '../../frame/store';
import { emptyTransfer, transferFlow } from '../flow';

/** A new transfer begins with nothing of the last one. Only a phone that is enabled may make it. */
export function beginTransfer(conta: Conta, navigation: Navigation): void {
  if (abroad.getState().autorizado === 'S') transferFlow.begin(emptyTransfer(conta), navigation);
  else navigation.navigate('HabilitarDispositivo');
}
