/*
 * Provides the actions behind the information rows of the plan screen: the redemption text, the
 * contacts and the hiring form. Each makes its request inside run and opens nothing if that gives
 * no answer.
 */
import { KovLinking } from '@/core/files';
import { ask, tell } from '@/journeys/asking/ask';
import { run } from '@/journeys/task/run';
import { sendAdjustEvent } from '../../kit/tags';
import { getFullRedemptionText } from '../operations';
import { getListContactData, getProposalForm } from '../sale';
import type { BondDraft } from './flow';

const CAP_TAGS = { KovSegCapPUBTMInfoResgate: 'cpres1' };

export async function showFullRedemption(): Promise<void> {
  const answer = await run(() => getFullRedemptionText());
  if (!answer) return;
  // Sent after the check above, so only a text that has arrived is counted.
  sendAdjustEvent(CAP_TAGS.KovSegCapPUBTMInfoResgate);
  tell({ icon: 'coins', title: 'Resgate total', text: answer.texto });
}

export async function showContacts(): Promise<void> {
  const contacts = await run(getListContactData);
  const text = contacts?.map((each) => each.textoDescricaoItem).join('\n');
  if (contacts) tell({ title: 'Fale com a Tallir', text });
}

export async function openHiringForm({ plan, sale }: BondDraft): Promise<void> {
  const agrees = await ask({
    title: 'Formulário de contratação',
    text: 'Ele abre no navegador, fora do aplicativo.',
    yes: 'Abrir',
    no: 'Agora não',
  });
  // Asked before the request, so a customer who declines causes none.
  if (!agrees) return;
  await run(
    async () => {
      const link = (await getProposalForm(plan.codigoIdentificacaoTitulo, sale)).textoLinkFormularioContratacao;
      // Only an address that starts with https:, in upper or lower case, is opened. With http: the
      // error is thrown before openURL is reached, and the text passed to run describes the
      // failure.
      if (!/^https:/i.test(link)) throw new TypeError('The form has no secure address');
      await KovLinking.openURL(link);
    },
    { text: 'Erro ao buscar o formulário da proposta. Tente novamente mais tarde.' },
  );
}
