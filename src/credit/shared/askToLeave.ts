import { ask } from '@/journeys/asking/ask';
import { closeJourney } from '@/journeys/flow/goHome';

/** For the cross on steps after which the customer would have to enter a lot again. */
export async function askToLeave(): Promise<void> {
  const isSure = await ask({
    title: 'Quer sair deste pedido?',
    text: 'O que você preencheu não fica guardado.',
    yes: 'Sair',
    no: 'Continuar aqui',
  });
  if (isSure) closeJourney();
}
