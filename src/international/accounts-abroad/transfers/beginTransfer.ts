import type { Navigation } from '@/core/navigation';
import { isYes } from '@/core/text';
import { abroad, type Conta } from '../frame/store';
import type { Draft } from './draft';
import { emptyTransfer, transferFlow } from './flow';

/**
 * Starts a new transfer, which only contains the data in `known`. If the phone isn't authorised, opens the screen for that
 * instead.
 */
export function beginTransfer(conta: Conta, navigation: Navigation, known?: Partial<Draft>): void {
  if (isYes(abroad.getState().autorizado)) transferFlow.begin({ ...emptyTransfer(conta), ...known }, navigation);
  else navigation.navigate('HabilitarDispositivo');
}
