import type { Navigation, ScreenFor } from '@/core/navigation';
import { keepKey, proveByCode, receiveKey, withdrawRequest } from '../claims/actions';
import { KEY_SCREENS } from '../constants';
import { nextScreenOf } from '../navigation';
import type { KeyRecord } from '../operations';
import type { KeyButton } from '../pages/KeyScreen';
import type { StateName } from '../states';
import { stateOf } from '../status';

type Action = (key: KeyRecord, navigation: Navigation) => unknown;
type Row = [label: string, action: Action, kind?: KeyButton['kind']];

const opening =
  (screen: ScreenFor<{ key: KeyRecord }>): Action =>
  (key, navigation) =>
    navigation.navigate(screen, { key });

const goOn: Action = (key, navigation) => navigation.navigate(nextScreenOf(key), { key });
const giveUp: Row = ['Excluir chave', opening(KEY_SCREENS.DICT_KEY_DELETION)];
const withdraw: Row = ['Cancelar pedido', withdrawRequest, 'secondary'];
const consent = opening(KEY_SCREENS.DICT_CLAIM_CONFIRMATION);

// biome-ignore format: a state a line
const footerButtons: Partial<Record<StateName, Row[]>> = {
  ACTIVE: [['Excluir chave', opening(KEY_SCREENS.DICT_KEY_DELETION), 'secondary']],
  AWAITING_SIGNATURE: [['Continuar cadastro', goOn], giveUp],
  AWAITING_CODE: [['Informar código', goOn], giveUp],
  HELD_ELSEWHERE: [['Pedir portabilidade', goOn], giveUp],
  HELD_BY_OTHER: [['Reivindicar posse', goOn], giveUp],
  // The directory knows whether the request has been accepted and whether it needs a code. It refuses the other way.
  IN_CLAIM: [['Concluir pedido', receiveKey], ['Concluir com código', proveByCode], withdraw],
  PORTABILITY_REQUESTED: [withdraw],
  POSSESSION_REQUESTED: [withdraw],
  PORTABILITY_GRANTED: [['Concluir portabilidade', receiveKey]],
  POSSESSION_GRANTED: [['Receber código', proveByCode]],
  PORTABILITY_CLAIM: [['Manter no Kov', keepKey], ['Liberar portabilidade', consent]],
  // The other person has already confirmed the key with a code, so the owner has to do that too.
  POSSESSION_CLAIM: [['Manter chave', proveByCode], ['Liberar chave', consent]],
};

/** The possible actions, depending on the key's state. */
export const defineButtons = (key: KeyRecord, navigation: Navigation): KeyButton[] =>
  (footerButtons[stateOf(key) ?? 'UNKNOWN'] ?? []).map(([label, action, kind]) => ({
    label,
    ...(kind && { kind }),
    onPress: () => void action(key, navigation),
  }));
