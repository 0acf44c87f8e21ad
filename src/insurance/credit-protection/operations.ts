/*
 * Defines the requests of credit protection, from listing uninsured loans and simulating an offer
 * to hiring it and reading the contract. Each is built with `get` or `post` for the same insurer
 * system and may bring a `read` that turns the raw answer into what the screens use, and a message
 * for when nothing useful arrives. The number of the loan's operation links the list, the
 * simulation and the proposal; after hiring, the contract number takes over.
 */
import { having } from '@/core/request';
import { parseContacts } from '../channels/channels';
import { insurer } from '../kit/systems';
import type { Template } from '../quote/served/template';

const { get, post } = insurer('als-credito-protegido');

export interface CreditOperation {
  textoLinhaCredito: string;
  /** In reais. */
  valorSaldoDevedor: number;
  /**
   * Identifies the loan in the simulation and in the proposal, and serves as the key of its row in
   * the list.
   */
  numeroOperacao: number;
}

export const listUnprotectedOperations = get<
  void,
  CreditOperation[],
  { quantidadeDado?: number; listaDadosOperacao?: CreditOperation[] }
>('v1/listar-operacoes-cdc-sem-seguro/listar', {
  empty: 'Erro ao buscar lista de operações. Nenhum dado encontrado.',
  // A count of 0 gives an empty list, which the screen shows as having nothing to protect. If the
  // count is missing, the list itself decides.
  read: ({ quantidadeDado, listaDadosOperacao = [] }) => (quantidadeDado === 0 ? [] : listaDadosOperacao),
});

export const HELP_TEXTS = { OPERATIONS: 'TFP00002', TERMS: 'TFP00006' };

/** Returns a help text. The terms are a PDF in Base64, or its address. */
export const getHelpText = post<{ codigoIdentificadorAjuda: string }, string, { textoAjuda: string }>(
  'v1/lista-texto-ajuda/listar',
  { empty: 'Erro ao buscar texto de ajuda. Nenhum dado encontrado.', read: ({ textoAjuda }) => textoAjuda },
);

interface NamedQuestion {
  textoNomeQuestao: string;
}
export interface BeneficiaryQuestion {
  /** One question or several. Those may be a list, or a record with a name for each. */
  listaQuestao?: NamedQuestion | NamedQuestion[] | Record<string, NamedQuestion>;
  /**
   * The codes may have spaces around them and are trimmed before they become option ids.
   */
  listaDominio: { textoItemDominio: string; codigoItemDominio: string }[];
}

/**
 * `having` names the field that the answer can't do without; the questions may be missing, the
 * options may not.
 */
export const getBeneficiaryQuestion = get<void, BeneficiaryQuestion>(
  'v1/buscar-informacoes-dominio-sistema/listar',
  having('listaDominio', 'Erro ao buscar lista de beneficiários. Nenhum dado encontrado.'),
);

/**
 * The amounts are in reais, like those of the loan.
 */
export interface CreditOffer {
  /** Per month. */
  valorPremio: number;
  valorCobertura: number;
  quantidadeMeses: number;
  /** The account from which the premium is debited. */
  textoContaDebito: string;
}

export const simulateProtection = post<{ numeroOperacao: number }, CreditOffer>('v1/simular-seguro-credito-protegido/simular');

/**
 * Signed, so callers pass the password as a second argument. `valorPremio` repeats the simulated
 * premium, which lets the insurer refuse if the price has changed since.
 */
export const confirmProposal = post<
  { numeroOperacao: number; codigoBeneficiario: string; valorPremio: number },
  { numeroContrato?: number }
>('v1/incluir-contrato-seguro-credito-protegido/incluir', { signed: true, empty: 'Erro ao confirmar proposta.' });

/**
 * The loan and the offer may be incomplete in a contract; only the two dates and the beneficiary
 * are required. The debited account isn't part of it.
 */
interface CreditContract extends Partial<CreditOperation>, Partial<Omit<CreditOffer, 'textoContaDebito'>> {
  dataInicioVigencia: string;
  dataFimVigencia: string;
  textoBeneficiario: string;
}

export const getContractDetail = post<{ numeroContrato: number }, CreditContract>(
  'v1/detalhar-contrato-seguro-credito-protegido-estoque/listar',
  { empty: 'Erro ao buscar contrato. Nenhum dado encontrado.' },
);

export const getContacts = get<void, Template, { textoModelo?: string }>('v1/lista-contato/listar', {
  // The answer carries the channels as a text in `textoModelo`, which `parseContacts` turns into a
  // template.
  read: (answer) =>
    parseContacts(
      answer,
      'Erro ao buscar lista de contatos. Nenhum dado encontrado.',
      'Entre em contato através dos canais disponíveis:',
    ),
});
