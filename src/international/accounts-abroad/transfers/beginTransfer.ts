import type { Navigation } from '@/core/navigation';
import { abroad, type Conta } from '../frame/store';
import type { Draft } from './draft';
import { emptyTransfer, transferFlow } from './flow';

/**
 * Starts a new transfer, which only contains the data in `known`. If the phone isn't authorised, opens the screen for that
 * instead.
 */
export function beginTransfer(conta: Conta, navigation: Navigation, known?: Partial<Draft>): void {
  if (abroad.getState().autorizado === 'S') transferFlow.begin({ ...emptyTransfer(conta), ...known }, navigation);
  else navigation.navigate('HabilitarDispositivo');
}
