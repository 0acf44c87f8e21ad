/*
 * Offers the sample payroll loans and answers the operations with which payers authorise them.
 * `authorise` stores an end date per customer and agreement, and `authorisation` reads it back for
 * the consultations and once more when money is lent. A loan therefore depends on an earlier
 * registration under the same agreement number. The payers differ in their answers: the INSS
 * confirms at once, while the others return a registration that has to be looked up.
 */
import { shift } from '@/core/date/shift';
import { flag } from '@/core/text';
import { ANY, answer, type Customer, type CustomerVisit, refuse, wireDay } from '@/sandbox';
import { validateArmyInsurance } from '../contracting/back-end/operations';
import { GracePeriodType, CreditLineCodes as Line, PayrollCovenants } from '../lines/codes';
import { lendToAccount, offerLines, type SampleLine } from '../lines/sandbox';
import * as operations from './operations';

const { CREDITO_CONSIGNADO_INSS: INSS, CREDITO_CONSIGNADO_MPDG: MPDG, CREDITO_CONSIGNADO_EXERCITO: ARMY } = PayrollCovenants;

/** The end date of each payer's authorisation, by the number of the agreement. */
const authorisationsOf = ({ records }: Customer) => records('payroll authorisations', () => new Map<number, Date>());

/**
 * A new authorisation replaces the earlier end date, so the 30 days start again. The agreement
 * number goes behind the slash of the returned timestamp, where the later consultation finds it.
 */
function authorise({ customer, bank }: CustomerVisit<unknown>, covenant: number) {
  authorisationsOf(customer).set(covenant, shift(bank.clock.now(), 30, 'd'));
  return { timestampInclusaoRegistro: `${bank.clock.now().toISOString()}/${covenant}` };
}

/**
 * The end date must lie strictly after the current time. An expired authorisation is answered like
 * a missing one, with no date.
 */
function authorisation({ customer, bank }: Pick<CustomerVisit<unknown>, 'customer' | 'bank'>, covenant: number) {
  const until = authorisationsOf(customer).get(covenant);
  const holds = until !== undefined && until > bank.clock.now();
  return { indicadorAutorizacao: flag(holds), dataValidadeAutorizacao: holds ? wireDay(until) : undefined };
}

/** `number` identifies the customer's benefit, or the employee. */
const payroll = (
  firstName: string,
  numeroConvenio: number,
  number: number,
  line: Pick<SampleLine, 'name' | 'monthlyRate'> & Partial<SampleLine>,
) =>
  offerLines({
    code: Line.CREDITO_CONSIGNADO,
    deduction: 'Desconto em folha',
    // The holder's first name decides who sees a line, so renaming a sample customer would hide
    // their loans.
    isOpenTo: ({ mainHolder }) => mainHolder.name.startsWith(firstName),
    counts: [6, 84],
    least: 600_000,
    limit: 3_000_000,
    record: {
      numeroConvenio,
      codigoTipoCarencia: GracePeriodType.DD,
      diaVencimento: 5,
      [numeroConvenio === INSS ? 'numeroBeneficio' : 'numeroMatricula']: number,
    },
    // Checked again at this point because the authorisation may have run out since the simulation.
    lend(lending) {
      if (authorisation(lending, numeroConvenio).indicadorAutorizacao !== 'S') throw refuse(422, 'Margem não autorizada');
      return lendToAccount(lending);
    },
    ...line,
  });

payroll('Marina', INSS, 1_873_420_561, { name: 'Consignado INSS', monthlyRate: 1.66 });
payroll('Marina', MPDG, 2_204_718, { name: 'Consignado Servidor Federal', monthlyRate: 1.49 });
payroll('Bento', ARMY, 7_310_226, { name: 'Consignado Exército', monthlyRate: 1.55 });
// These values are spread over the defaults last. The lower minimum matters: the 400_000 that the
// test borrows would be below the usual 600_000.
payroll('Rafael', INSS, 1_905_517_248, {
  code: Line.CREDITO_CONSIGNADO_INSS_NAO_CORRENTISTA,
  name: 'Consignado INSS',
  monthlyRate: 1.8,
  least: 250_000,
});

/**
 * Terms exist for two types only. Asking for another one is refused with a 404.
 */
const TERMS: Record<number, string | undefined> = {
  [operations.ClauseType.AUTO_INSS]:
    'Autorizo o INSS a informar ao Kovara, por 30 dias, os dados do meu benefício e a minha margem, para a simulação e a contratação de crédito consignado.',
  [operations.ClauseType.AUTO_MPDG]:
    'Autorizo o meu órgão a informar ao Kovara a minha margem, e a reservar nela as parcelas do empréstimo que eu contratar.',
};

/**
 * The line code and the agreement are fixed, so the operations for holders and non-holders each
 * expect their own line.
 */
const ofBenefit = (codigoLinhaCredito: number) => ({
  fields: { codigoClienteBeneficiarioInstNacSeguridadeSocial: ANY, codigoLinhaCredito, numeroConvenio: INSS },
});

export const answers = [
  answer(operations.getAuthorizationTerm, ({ body }) => {
    const textoLinhaTextoTermo = TERMS[body.codigoTipoClausula];
    if (!textoLinhaTextoTermo) throw refuse(404, 'Termo não encontrado');
    return { listaTextoTermo: [{ textoLinhaTextoTermo }] };
  }),
  answer(operations.registerMPDGAuthorization, (visit) => authorise(visit, MPDG)),
  answer(operations.registerSCCAuthorization, (visit) => authorise(visit, ARMY), { fields: { numeroConvenio: ARMY } }),
  answer(
    operations.consultCovenantAuthorization,
    (visit) => {
      // An ISO timestamp contains no slash, so the part at index 1 is the agreement number:
      // "…/1234" gives 1234. Without a timestamp the result is NaN, which has no entry, and the
      // request ends in the 404 below.
      const { dataValidadeAutorizacao } = authorisation(visit, Number(visit.body.timestampInclusaoRegistro?.split('/')[1]));
      if (!dataValidadeAutorizacao) throw refuse(404, 'Autorização não encontrada');
      // The indicator is left out on purpose of the contract in `Authorization`: only the INSS is
      // sure to send "S". `hasAgreed` accepts this answer because it isn't an "N".
      return { dataValidadeAutorizacao };
    },
    { fields: { timestampInclusaoRegistro: ANY } },
  ),
  answer(operations.consultINSSAuthorization, (visit) => authorisation(visit, INSS), ofBenefit(Line.CREDITO_CONSIGNADO)),
  answer(
    operations.consultINSSAuthorizationNC,
    (visit) => authorisation(visit, INSS),
    ofBenefit(Line.CREDITO_CONSIGNADO_INSS_NAO_CORRENTISTA),
  ),
  ...[operations.registerINSSAuthorization, operations.registerINSSAuthorizationNC].map((operation) =>
    answer(
      operation,
      (visit) => {
        // The returned timestamp isn't needed, since the INSS confirms directly. What counts is
        // the stored date, which later consultations and `lend` rely on.
        authorise(visit, INSS);
        return { indicadorSolicitacaoRegistradoInstNacSeguridadeSocial: 'S' };
      },
      { fields: { codigoClienteBeneficiarioInss: ANY } },
    ),
  ),
  // The army's insurance covers up to five years.
  answer(validateArmyInsurance, ({ body }) => ({ indicadorPermissaoSeguro: flag(Number(body.quantidadeParcela) <= 60) }), {
    fields: { numeroConvenio: ARMY, quantidadeParcela: ANY },
  }),
];
