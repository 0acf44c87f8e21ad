/*
 * Archives and restores charges. Both actions ask the customer first, then have setState tell the
 * bank and, after its consent, update the kept record. They resolve to false if the customer
 * declines or the bank doesn't carry it out, which callers use to decide whether to leave their
 * mode.
 */
import { KovUser } from '@/core/user';
import { ask } from '@/journeys/asking/ask';
import { run } from '@/journeys/task/run';
import { CHARGE_STATE, changeDynamicPixRequest, type PixChargeRecord, type StateBody } from '../operations';
import { idOf, PixChargeStore } from './records';

/** Returns whether the bank has changed the state. */
async function setState(charge: PixChargeRecord, state: StateBody['textoEstadoSolicitacao']): Promise<boolean> {
  const isDone = await run(() =>
    changeDynamicPixRequest({
      pjLogado: KovUser.isPJ(),
      siglaSistemaResponsavelSolicitacao: charge.siglaSistemaResponsavelSolicitacao,
      codigoConciliacaoSolicitacao: charge.codigoIdentificadorSolicitacaoBancoCentralBrasil,
      textoEstadoSolicitacao: state,
    }),
  );
  if (!isDone) return false;
  // The lists tell archived charges by this flag and not by the state, so the flag has to follow
  // each change.
  const indicadorSolicitacaoExcluido = state === CHARGE_STATE.ARCHIVED ? 'S' : 'N';
  // Runs only after the bank's success, so a failed request leaves the list as it was. The other
  // fields of the record are kept, including its state text.
  PixChargeStore.update(idOf(charge), (kept) => ({ ...kept, indicadorSolicitacaoExcluido }));
  return true;
}

export const onArchiveTransaction = async (charge: PixChargeRecord) =>
  (await ask({
    title: 'Humm, quer mesmo arquivar essa cobrança?',
    text: 'Ao arquivar o QR Code gerado não receberá mais nenhum pagamento. Gostaria de arquivar assim mesmo?',
    icon: 'interface-alert-circle',
    yes: 'ARQUIVAR',
    no: 'CANCELAR',
  })) && setState(charge, CHARGE_STATE.ARCHIVED);

export const recover = async (charge: PixChargeRecord) =>
  (await ask({
    title: 'Quer recuperar essa cobrança?',
    text: 'Ela volta para a sua lista. Se ainda não foi paga nem expirou, o QR Code volta a receber pagamentos.',
    yes: 'Recuperar',
    no: 'Cancelar',
  })) && setState(charge, CHARGE_STATE.ACTIVE);
