import { pressBack } from '@/core/navigation';
import type { Action } from './ActionButton';

/** If only the bank's people can help. */
export const talkToUs: Action = { label: 'Falar com a gente', opens: 'CustomerServiceListScreen' };

/** If customers have to change something on the screen before: `backTo('Mudar o valor')`. */
export const backTo = (label: string): Action => ({ label, onPress: () => void pressBack() });
