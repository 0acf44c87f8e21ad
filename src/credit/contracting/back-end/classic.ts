/*
 * Implements the back-end port by building requests from the draft, without keeping a key for a
 * received proposal. Preparing a signature puts the whole contract together, and the function it
 * returns sends this with the password. The ways of charging and paying out are asked through
 * `once`, so the texts and the contract rest on the same answer while the proposal stays the same.
 */
import { KovAccountType } from '@/core/accounts';
import { withDots } from '@/core/date';
import { flag, Money } from '@/core/text';
import { KovUser } from '@/core/user';
import { debitTextsOf } from '../../authorisation/debits';
import { acceptGeneralClauses, getAdhesionContractStatus, getPaymentQuestions } from '../../authorisation/operations';
import { CreditLineCodes } from '../../lines/codes';
import { identifiersOf } from '../../lines/line';
import { isOfFamily } from '../../lines/registry';
import { getAboutInfoV3, getTextSummary } from '../../texts/operations';
import { type Draft, datedProposalOf, lineOf, wishOf } from '../draft';
import { answersOf } from './cloud';
import { once } from './once';
import {
  consultarResumoPropostaContratacaoV2,
  getPlansIIB,
  getSimulateCreditLineOffer,
  type Inclusion,
  includeProposal,
  includeProposalV9,
  listLiberationWaysPromise,
} from './operations';
import type { BackEnd } from './port';

/** Only for the request below: it names no payer for renewals, not even for payroll loans. */
function payerOf(draft: Draft) {
  // Reducing a renewal to its code and name leaves `identifiersOf` no payer to pick up.
  const { codigoLinhaCredito, nomeLinhaCredito } = lineOf(draft);
  return identifiersOf(isOfFamily(draft.line, 'renewal') ? { codigoLinhaCredito, nomeLinhaCredito } : lineOf(draft));
}

/**
 * The due day takes two digits, so 5 becomes "05" and a missing day "00". The CPF goes out as 0,
 * and `waysOf` takes the one in the answer.
 */
export const liberationRequest = (draft: Draft) => ({
  token: draft.token,
  valorSolicitado: Money.reais(draft.amount),
  ...payerOf(draft),
  dataPrimeiraParcela: withDots(draft.firstDue),
  numeroCpf: 0,
  diaVencimento: String(draft.dueDay ?? 0).padStart(2, '0'),
});

/** The bank's preferred option comes first in its list. */
const waysOf = once(async (draft) => {
  const { listaCobranca, listaLiberacao, numeroCpf } = await listLiberationWaysPromise(liberationRequest(draft));
  // An empty or missing list leaves its code undefined instead of failing.
  return {
    codigoFormaCobranca: listaCobranca?.[0]?.codigoTipoCobranca,
    codigoFormaLiberacao: listaLiberacao?.[0]?.codigoTipoLiberacao,
    numeroCpf,
  };
});

/** The content of a contract, without the fixed fields that each operation adds. */
export const contractBody = async (draft: Draft): Promise<Inclusion> => ({
  token: draft.token,
  ...(await waysOf(draft)),
  ...answersOf(draft.debits),
  ...datedProposalOf(draft),
});

/** Tax refunds need the receipt before the bank confirms them. Only the older operation accepts an agreed rate ("C"). */
export const inclusionOf = (body: Inclusion, takesAgreedRate = false): Inclusion => ({
  ...body,
  indicadorContratacaoTelefone: 'N',
  indicadorTaxaInformado: takesAgreedRate && body.indicadorTaxaInformado === 'C' ? 'C' : 'N',
  indicadorImpostoSobreOprFinanceirasInformado: 'N',
  indicadorConfirmacaoOperacao: flag(body.codigoLinhaCredito !== CreditLineCodes.ANTECIPE_IRPF),
  quantidadeParcela: body.quantidadeParcela ?? 1,
  siglaSistemaOrigem: 'SOL',
});

export const getContratationSummary = (draft: Draft) => consultarResumoPropostaContratacaoV2(datedProposalOf(draft));

export const classic: BackEnd = {
  isCloud: false,
  // The dotted date stands after the spread so that it wins over a date from `wishOf`.
  simulate: (draft) => getSimulateCreditLineOffer({ ...wishOf(draft), dataPrimeiroParcela: withDots(draft.firstDue) }),
  plans: (draft) => getPlansIIB(datedProposalOf(draft)),
  async debitTexts(draft) {
    // Without a current client the comparison is false, so the questions are those for customers
    // who aren't savers.
    const ehPoupador = flag(KovUser.currentClient?.accountType === KovAccountType.POUPANCA);
    return debitTextsOf(await getPaymentQuestions({ codigoLinhaCredito: lineOf(draft).codigoLinhaCredito, ehPoupador }));
  },
  adhesion: () => getAdhesionContractStatus(),
  adhere: () => acceptGeneralClauses(),
  summary: getContratationSummary,
  async texts(draft) {
    const { codigoFormaCobranca, codigoFormaLiberacao } = await waysOf(draft);
    return getTextSummary({ codigoLinhaCredito: lineOf(draft).codigoLinhaCredito, codigoFormaCobranca, codigoFormaLiberacao });
  },
  moreTexts: (draft) => getAboutInfoV3(lineOf(draft).codigoLinhaCredito),
  // `isOlder` must decide both the body and the operation. An agreed rate marked "C" stays "C" for
  // the older operation and becomes "N" for the other. All answers are awaited before the function
  // is returned, so signing sends nothing but the inclusion itself.
  async prepare(draft) {
    const isOlder = isOfFamily(draft.line, 'renewal', 'modality', 'accessibility');
    const body = inclusionOf(await contractBody(draft), isOlder);
    return (password) => (isOlder ? includeProposal : includeProposalV9)(body, password);
  },
  smsParams: async (draft) => inclusionOf(await contractBody(draft)),
};
