import { KovNavigation, type Navigation, routeTo } from '@/core/navigation';
import { ask } from '@/journeys/asking/ask';
import { useBack } from '@/journeys/flow/useBack';
import { isRefusedQuestion } from '@/journeys/task/refused';
import { alertError, run } from '@/journeys/task/run';
import { excluirDossieRequest } from '../operations';

/**
 * Once the order has been created, going back cancels it and loses the exchange rate. Returns a function that asks the customer
 * first.
 */
export function useLeaving(navigation: Navigation, numeroIdentificadorDossieCambio = 0) {
  async function leave() {
    const agrees = await ask({
      title: 'Deseja voltar?',
      text: 'Ao retornar, esta operação será excluída e você perderá a cotação do câmbio.',
      icon: 'interface-alert-circle',
      yes: 'SIM',
      no: 'NÃO',
    });
    if (!agrees) return;
    const showList = () => KovNavigation.reset(0, [routeTo('RemessasCambio')], navigation);
    const isGone = await run(
      () => excluirDossieRequest({ numeroIdentificadorDossieCambio }),
      (failure) => {
        alertError(failure);
        // The order can't be cancelled any more, or it no longer exists. Staying would lock the customer in.
        if (isRefusedQuestion(failure)) showList();
      },
    );
    if (isGone) showList();
  }
  const start = () => void leave();
  useBack(start);
  return start;
}
