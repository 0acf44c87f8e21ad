import { ask } from '@/journeys/asking/ask';
import { defineMark } from '@/journeys/task/mark';
import { pixProfile } from '../../shared/profile';

const KEY_PIX_TUTORIAL_RECEIVED_REQUESTS = 'PIX_TUTORIAL_RECEIVED_REQUESTS';

const unwanted = defineMark('PIX', KEY_PIX_TUTORIAL_RECEIVED_REQUESTS, 'true');

/**
 * Shows an explanation on every visit until the customer switches it off. Use it as an effect, so that nothing opens after the
 * screen has closed.
 */
export function leadTutorialBottomSheet() {
  if (!pixProfile().explainsReceivedRequests) return;
  let isShown = true;
  void unwanted.isSet().then((isSet) => !isSet && isShown && void welcome());
  return () => {
    isShown = false;
  };
}

async function welcome() {
  const showsAgain = await ask({
    title: 'Boas-vindas',
    text:
      'Em Cobranças recebidas você pode ver todas as cobranças emitidas para seu CPF ou CNPJ. ' +
      'Ao realizar o pagamento é importante conferir as informações da cobrança exibidas na tela.',
    yes: 'OK',
    no: 'NÃO MOSTRAR MAIS',
  });
  if (showsAgain === false) await unwanted.set();
}
