/*
 * Loads what the two setup screens offer and picks out what the last proposal already holds. Bank
 * records become options with string ids, and a saved value is selected only if it matches one of
 * those ids. Both loaders record the screen with `gravarBic` once their requests have succeeded.
 */
import type { Option } from '@/design-system/components/choice/options';
import { BIC_SCREEN_TYPE } from '../constants';
import { gravarBic } from '../journey';
import { consultarPropostaContratacaoServico, listarContas, listarEnderecos, recuperarNomes, type Version } from '../operations';
import { isPayment } from '../products';
import { proposedProducts } from '../proposal';

const STREET_LENGTH = 38;

/**
 * Returns the id only if it's among the options, so a saved account that has since gone leaves the
 * field without a selection.
 */
const known = (options: Option[], wanted?: string) => options.find(({ id }) => id === wanted)?.id;

/** The option of the last proposal is selected and comes first. */
function withLastInFront(options: Option[], last?: string) {
  // With options A, B, C and last C, the order becomes C, A, B. If `last` matches nothing, the
  // order stays and `chosen` is undefined.
  return {
    options: [...options.filter(({ id }) => id === last), ...options.filter(({ id }) => id !== last)],
    chosen: known(options, last),
  };
}

export async function loadPaymentOptions(version: Version) {
  const { listaConta = [] } = await listarContas();
  // The id has to have the form in which the proposal stores its accounts, branch and number
  // joined by a hyphen, or `known` finds no match.
  const accounts = listaConta.map(({ codigoPrefixoAgencia: branch, numeroContaCliente: number }) => ({
    id: `${branch}-${number}`,
    label: `${branch} | ${number}`,
  }));
  const proposal = await consultarPropostaContratacaoServico[version]();
  const payments = proposedProducts(proposal, version).filter(isPayment);
  gravarBic(BIC_SCREEN_TYPE.CUSTOMIZE_PRODUCT, payments);
  return {
    accounts,
    costs: known(accounts, proposal.agenciaContaDebitoCustos),
    payments: known(accounts, proposal.agenciaContaDebitoPagamentos),
  };
}

export async function loadBillingOptions(version: Version) {
  const [{ listaNome = [] }, { listaEnderecos = [] }, proposal] = await Promise.all([
    recuperarNomes(),
    listarEnderecos(),
    consultarPropostaContratacaoServico[version](),
  ]);
  gravarBic(BIC_SCREEN_TYPE.CUSTOMIZE_BILLING, ['bill']);
  const names = listaNome.map((name) => ({ id: name, label: name }));
  const addresses = listaEnderecos.map(({ nrSeqlS, txLgrS = '', txCmptS = '' }) => ({
    id: String(nrSeqlS),
    label: `${txLgrS.slice(0, STREET_LENGTH)},${txCmptS}`,
  }));
  // The saved address number is turned into a string to be comparable with the ids: 7 matches '7'.
  return {
    names: withLastInFront(names, proposal.nomePersonalizado),
    addresses: withLastInFront(addresses, String(proposal.numeroSequencialEnderecoCliente)),
    proposal,
  };
}
