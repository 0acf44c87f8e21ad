import { type Cents, writeMoney } from '@/core/text';
import { tellInSheet } from '@/journeys/asking/tellInSheet';
import { isCard } from '../../shared/codes';
import { registerCCKEvent } from '../../shared/tracking';
import { tellProblem } from '../shared/tellProblem';
import { isSlip, type Obstacle, type Way } from './kind-rules';

interface Situation {
  way: Way;
  hasSlip: boolean;
  minimum?: Cents;
  changeValue(): void;
  choosePixKey(): void;
  untick(fits: (kind: string) => boolean): void;
}

const GROUP = 'SELECT_RECEIVE_TYPE';

/** Explains the problem and offers a solution. */
export function tellObstacle(obstacle: Obstacle, { way, hasSlip, minimum = 0, changeValue, choosePixKey, untick }: Situation) {
  const sheet = { icon: 'ui-information' };
  const giveValue = { close: 'Informar valor', onConfirm: changeValue };
  switch (obstacle) {
    case 'no kind':
      if (way === 'continue') registerCCKEvent(GROUP, 'NO_SELECTED_TYPES');
      return tellProblem('Escolha ao menos uma forma de recebimento.');
    case 'no pix key':
      registerCCKEvent(GROUP, 'PIX_SELECTED_WITHOUT_PIX_KEY');
      return tellInSheet({
        ...sheet,
        icon: 'key',
        title: 'Falta a chave Pix',
        text: 'Para receber por Pix, escolha a chave deste convênio.',
        close: 'Escolher chave',
        onConfirm: choosePixKey,
      });
    case 'card without value':
      return tellInSheet({
        ...sheet,
        ...giveValue,
        title: 'Cartão precisa de um valor',
        text: 'Informe o valor da cobrança ou deixe de aceitar cartão.',
        other: { label: 'Não aceitar cartão', onPress: () => untick(isCard) },
      });
    case 'no value':
      if (way === 'due date') registerCCKEvent(GROUP, 'ADD_DUE_DATE_NO_VALUE');
      return tellInSheet({
        ...sheet,
        ...giveValue,
        title: 'Falta o valor',
        text: hasSlip ? 'Uma cobrança com boleto precisa de um valor.' : 'Uma cobrança com vencimento precisa de um valor.',
      });
    case 'below minimum':
      return tellInSheet({
        ...sheet,
        title: `O valor mínimo do boleto é ${writeMoney(minimum)}`,
        text: 'Use outra forma de recebimento ou altere o valor.',
        close: 'Não aceitar boleto',
        onConfirm() {
          untick(isSlip);
          registerCCKEvent(GROUP, 'BILLET_UNDER_MINIMUM_VALUE_CHANGE_METHOD');
        },
        other: { label: 'Alterar valor', onPress: changeValue },
      });
  }
}
