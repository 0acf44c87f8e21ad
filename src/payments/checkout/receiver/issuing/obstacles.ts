/*
 * Turns a reason for not continuing into a message or a question, and runs the remedy that the
 * customer picks. The remedies come in as callbacks from the screen, so the draft is never changed
 * here directly. Choosing a Pix key resumes the interrupted step, while after unticking a kind the
 * customer has to press a button again.
 */
import { type Cents, writeMoney } from '@/core/text';
import { ask } from '@/journeys/asking/ask';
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
  /**
   * Takes a test for kind codes and clears the tick of those that pass it.
   */
  untick(fits: (kind: string) => boolean): void;
}

const GROUP = 'SELECT_RECEIVE_TYPE';

/** Explains the problem and offers a solution. */
export async function tellObstacle(
  obstacle: Obstacle,
  { way, hasSlip, minimum = 0, changeValue, choosePixKey, untick }: Situation,
) {
  const icon = 'ui-information';
  switch (obstacle) {
    case 'no kind':
      if (way === 'continue') registerCCKEvent(GROUP, 'NO_SELECTED_TYPES');
      return tellProblem('Escolha ao menos uma forma de recebimento.');
    case 'no pix key':
      registerCCKEvent(GROUP, 'PIX_SELECTED_WITHOUT_PIX_KEY');
      if (
        await ask({
          icon: 'key',
          title: 'Falta a chave Pix',
          text: 'Para receber por Pix, escolha a chave deste convênio.',
          yes: 'Escolher chave',
        })
      )
        choosePixKey();
      return;
    case 'card without value': {
      const givesValue = await ask({
        icon,
        title: 'Cartão precisa de um valor',
        text: 'Informe o valor da cobrança ou deixe de aceitar cartão.',
        yes: 'Informar valor',
        no: 'Não aceitar cartão',
      });
      // The answer can be something other than yes or no, so false is compared explicitly. With a
      // plain else, leaving the question unanswered would untick the cards.
      if (givesValue) changeValue();
      else if (givesValue === false) untick(isCard);
      return;
    }
    // With 'continue' this is reached only for a slip whose minimum is 0 or less. With a higher
    // minimum, an amount of 0 has already been reported as 'below minimum'.
    case 'no value':
      if (way === 'due date') registerCCKEvent(GROUP, 'ADD_DUE_DATE_NO_VALUE');
      if (
        await ask({
          icon,
          title: 'Falta o valor',
          text: hasSlip ? 'Uma cobrança com boleto precisa de um valor.' : 'Uma cobrança com vencimento precisa de um valor.',
          yes: 'Informar valor',
        })
      )
        changeValue();
      return;
    case 'below minimum': {
      // Here yes gives up the payment method and no changes the value, the other way round from
      // the question about cards.
      const dropsSlip = await ask({
        icon,
        title: `O valor mínimo do boleto é ${writeMoney(minimum)}`,
        text: 'Use outra forma de recebimento ou altere o valor.',
        yes: 'Não aceitar boleto',
        no: 'Alterar valor',
      });
      if (dropsSlip) {
        untick(isSlip);
        registerCCKEvent(GROUP, 'BILLET_UNDER_MINIMUM_VALUE_CHANGE_METHOD');
      } else if (dropsSlip === false) changeValue();
    }
  }
}
