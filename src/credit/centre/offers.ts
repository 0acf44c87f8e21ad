/*
 * Sorts credit offers for display and opens the native journey that belongs to a chosen credit
 * line. groupOffers hides some offers and gathers the rest under their offer type. handOver asks
 * nativeActionOf for a route, which depends on the credit type and on whether the line has an
 * agreement number, and passes the line's data to KovRenderer.
 */
import { KovRenderer } from '@/core/navigation';
import { flag } from '@/core/text';
import { CreditType, PayrollCovenants } from '../lines/codes';
import { type CreditLine, typeOf } from '../lines/line';
import { formatStringToPercent } from '../shared/format';
import type { Offer } from './operations';

/**
 * Both conditions must hold: an offer under this agreement with another margin origin, or with
 * none, stays visible.
 */
const isHidden = (offer: Offer) =>
  offer.numeroConvenio === PayrollCovenants.CREDITO_CONSIGNADO_MPDG && offer.codigoIdentificadorOrigemMargemConsignavel === 'A';

/** Grouped by type, in the order in which the types first appear. */
export function groupOffers(offers: Offer[] = []) {
  const groups: { nomeTipo: string; codigoTipo: number; lista: Offer[] }[] = [];
  for (const offer of offers.filter((each) => !isHidden(each))) {
    // Groups match by code alone, so a group keeps the name given by its first offer. Types 2, 1,
    // 2 become two groups: type 2 with two offers, then type 1.
    const group = groups.find(({ codigoTipo }) => codigoTipo === offer.codigoTipoOferta);
    if (group) group.lista.push(offer);
    else groups.push({ nomeTipo: offer.nomeTipoOferta, codigoTipo: offer.codigoTipoOferta, lista: [offer] });
  }
  return groups;
}

/** The native app's journey for each credit type: first without, then with an employer's agreement. */
const ACTIONS: Record<number, [string, string] | undefined> = {
  [CreditType.RENOVACAO]: ['tela/RenoveSeuCredito/consultarDadosDaLinha', 'tela/RenoveSeuCredito/listarEmpregadores'],
  [CreditType.NOVO]: ['tela/CreditoNovo/listarSugestoes', 'tela/CreditoNovo/listarEmpregadores'],
};

/**
 * An absent, zero or empty agreement number picks the first route. A credit type without an entry
 * gives undefined.
 */
export const nativeActionOf = (line: CreditLine) => ACTIONS[typeOf(line) ?? 0]?.[line.numeroConvenio ? 1 : 0];

/** Offers are signed in the native app's own journeys. */
export function handOver(line: CreditLine): void {
  const action = nativeActionOf(line);
  // Without a native journey nothing opens and the caller gets no signal.
  if (!action) return;
  KovRenderer.render(action, {
    codLinhaCredito: String(line.codigoLinhaCredito),
    codPartPessoa: '0',
    indLinhaCredConsig: flag(Boolean(line.numeroConvenio)),
    indOfertaTransferenciaDeLimite: 'N',
    nomeLinhaCredito: line.nomeLinhaCredito,
    prazoMaxLinhaCred: line.quantidadeMaximoParcela,
    taxaJurosMinima: formatStringToPercent(line.percentualMinimoJuro),
    valorLimiteDisp: line.valorLimiteDisponivel,
    numConvEmpregador: line.numeroConvenio,
    numBeneficio: line.numeroBeneficio,
    codEmpregador: line.codigoEmpregador,
    numOrgTrab: line.numeroOrgao,
    numMatrClie: line.numeroMatricula,
  });
}
