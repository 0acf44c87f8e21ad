/*
 * Adds the accessibility loan to the sandbox and answers the request for its goods with a fixed
 * list. The line is offered as soon as this module is imported, whereas the pilot and the answers
 * are exported.
 */
import { ANY, answer } from '@/sandbox';
import { CreditLineCodes, CreditPilots, CreditType } from '../lines/codes';
import { monthsOfIncome, offerLines } from '../lines/sandbox';
import { listGoodKinds } from './operations';

/**
 * The position decides the code, counted from 101, so 'Andador' has 102. A kind inserted in the
 * middle shifts the codes after it.
 */
const KINDS = [
  'Adaptação de veículo',
  'Andador',
  'Aparelho auditivo',
  'Cadeira de rodas',
  'Cadeira de rodas motorizada',
  'Impressora em braile',
  'Leitor de tela',
  'Prótese ou órtese',
  'Rampa e adaptação da casa',
];

offerLines({
  code: CreditLineCodes.ACESSIBILIDADE,
  name: 'Crédito Acessibilidade',
  monthlyRate: 0.6,
  counts: [4, 60],
  limit: monthsOfIncome(12, 3_000_000),
  record: { codigoTipoCredito: CreditType.PARCELE },
  // The money goes to the seller, who isn't part of the sandbox.
  lend: ({ bank, terms }) => bank.lend(terms),
});

export const pilots = [CreditPilots.ACESSIBILIDADE];

export const answers = [
  answer(
    listGoodKinds,
    () => ({
      listaBemFinanciado: KINDS.map((nomeBemFinanciado, place) => ({ codigoBemFinanciado: 101 + place, nomeBemFinanciado })),
    }),
    { fields: { codigoLinhaCredito: ANY } },
  ),
];
