/*
 * Carries out what a customer can do with a bond: cancel it, redeem it in full or withdraw from
 * its renewal. Withdrawal and redemption first go through `passes`, which explains a refusal;
 * cancelling is chosen by `endTitle` if nothing stands against it. Cancelling and withdrawing then
 * ask for a yes, have the order signed and show the result, while a redemption continues on its
 * own screen. Both signed orders carry the lookup from `amongTitleRequests`, which can find the
 * request if its answer gets lost.
 */
import type { Navigation } from '@/core/navigation';
import { ask, tell } from '@/journeys/asking/ask';
import { sign } from '@/journeys/order/sign';
import { fact } from '@/journeys/pages/fact';
import { run } from '@/journeys/task/run';
import {
  cancelarProposta,
  type OfHolder,
  registrarCartaDesistenciaRenovacao,
  validarDesistenciaRenovacao,
  validarResgateTotal,
  verificarCancelamentoProposta,
} from '../operations';
import type { Occurrences, TitleRequest } from '../records';
import { showResult } from '../showResult';
import { formatCapMoney, redemptionDestinationText } from '../texts';
import { warn } from '../warn';
import { amongTitleRequests, obstaclesIn, titleKey } from './redemption';

/** Runs a check and returns true if it passes. Otherwise the customer is told why. */
async function passes(check: () => Promise<Occurrences>): Promise<boolean> {
  const answer = await run(check);
  // Without an answer there is nothing to explain here, so the action just ends.
  if (!answer) return false;
  const { listaMatrizOcorrencia = [], textoMensagemInformativa } = answer;
  // Both conditions are needed: a count of 0 with an informative message still stops the action.
  if (obstaclesIn(answer) === 0 && !textoMensagemInformativa) return true;
  const reasons = [textoMensagemInformativa, ...listaMatrizOcorrencia.map((each) => each.textoOcorrencia)];
  // The fallback covers an answer that counts an obstacle but gives no text for it, as an empty
  // dialog would explain nothing.
  const text = reasons.filter(Boolean).join('\n') || 'Este título não permite essa operação agora.';
  warn(text);
  return false;
}

async function checkTotalRedemption(holder: OfHolder, navigation: Navigation) {
  // The redemption screen gets just the number and loads the holder again by itself.
  if (await passes(() => validarResgateTotal(holder))) navigation.navigate('ResgateTotal', { proposal: holder.proposal });
}

async function cancel(holder: OfHolder, navigation: Navigation) {
  const text = 'O título deixa de concorrer aos sorteios. O valor devolvido aparece quando você confirmar.';
  if (
    !(await ask({
      title: 'Cancelar este título?',
      text,
      yes: 'Cancelar título',
      no: 'Manter título',
      critical: true,
    }))
  )
    return;
  const done = await sign({
    title: `Cancelar o título ${holder.proposal}`,
    repeatable: true,
    // The password exists only once the customer has signed, so the request is built in this
    // function and not before.
    send: (password) => cancelarProposta(titleKey(holder), password),
    // Whoever cancels a bond gets money back, and whoever only withdraws from its renewal doesn't.
    ...amongTitleRequests(holder, ({ valor }) => Boolean(valor)),
  });
  if (!done) return;
  const details = [
    ...fact('Valor devolvido', formatCapMoney(done.answer.valor)),
    ...fact('Protocolo', done.answer.numeroProtocolo),
  ];
  showResult({ title: 'Título cancelado', details }, navigation);
}

/** Cancels the bond, or redeems it if that is no longer possible. */
export const END_TITLE = 'Resgate Total / Cancelamento';

/** Actions are named by the text of their button. */
export async function endTitle(action: string, holder: OfHolder, navigation: Navigation): Promise<void> {
  // The two single names skip the check and go straight to their action. The combined one has to
  // find out first which of them applies, and any other text does nothing.
  if (action === 'Cancelamento') return cancel(holder, navigation);
  if (action === 'Resgate Total') return checkTotalRedemption(holder, navigation);
  if (action !== END_TITLE) return;
  // The second function takes over if the check can't be answered. `void` keeps `run` from waiting
  // for the customer's decision.
  const obstacles = await run(
    () => verificarCancelamentoProposta(holder),
    () => void redeemUnchecked(holder, navigation),
  );
  // An empty list is truthy, so it gets in here and leads to cancelling. One obstacle or more
  // leads to redemption, and no list at all ends the action.
  if (obstacles) return obstacles.length ? checkTotalRedemption(holder, navigation) : cancel(holder, navigation);
}

/** Redeeming may cost money that cancelling doesn't. If nobody knows whether the bond can be cancelled, the customer decides. */
async function redeemUnchecked(holder: OfHolder, navigation: Navigation) {
  const redeems = await ask({
    title: 'Resgatar sem saber se dá para cancelar?',
    text: 'Não foi possível consultar agora se este título pode ser cancelado, o que pode devolver mais do que o resgate total.',
    yes: 'Ir para o resgate total',
    no: 'Agora não',
  });
  // A yes here doesn't skip the check of the redemption itself, which can still refuse.
  if (redeems) await checkTotalRedemption(holder, navigation);
}

export async function withdrawFromRenewal(holder: OfHolder, navigation: Navigation): Promise<void> {
  // Checked before the question, so that nobody confirms something the insurer would then refuse.
  if (!(await passes(() => validarDesistenciaRenovacao(holder)))) return;
  const text = 'O título segue valendo até o fim do prazo, e então não é renovado.';
  if (
    !(await ask({
      title: 'Desistir da renovação?',
      text,
      yes: 'Desistir',
      no: 'Manter renovação',
    }))
  )
    return;
  const done = await sign({
    title: 'Desistir da renovação',
    repeatable: true,
    send: (password) => registrarCartaDesistenciaRenovacao(titleKey(holder), password),
    ...amongTitleRequests(holder, ({ valor }) => !valor),
  });
  // The same sentence serves the question and the result, so it has to be true before and after
  // signing.
  if (done)
    showResult({ title: 'Desistência registrada', text, details: fact('Protocolo', done.answer.numeroProtocolo) }, navigation);
}

export function showRequest({ textoTipoSolicitacao, dataSolicitacao, valor, codigoDestino }: TitleRequest): void {
  // The destination is compared with undefined because a code of 0 would count as missing in a
  // plain truth test. Lines without content are dropped before joining.
  const lines = [formatCapMoney(valor), codigoDestino !== undefined && redemptionDestinationText(codigoDestino)];
  tell({
    lead: dataSolicitacao,
    title: textoTipoSolicitacao,
    text: lines.filter(Boolean).join('\n'),
  });
}
