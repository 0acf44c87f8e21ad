/*
 * Answers the request for the list of slips from the state of the sandbox bank. It checks the
 * membership first, then filters the customer's slips by the query and writes each in the shape of
 * a `Bill`. When there's nothing to list it sends a warning, which is what the screens have to
 * tell apart from a failure.
 */
import { DateUtil } from '@/core/date';
import { ANY, answer, dayText, reais } from '@/sandbox';
import { ANY_SITUATION } from '../shared/constants';
import { type DdaSlip, listedAmount, membershipOf, numberOf, situationOf, slipsOf, type Visit } from '../shared/sandbox';
import { NO_BILLS, NOT_A_MEMBER } from '../shared/texts';
import { type BillQuery, getBillList } from './operations';

/**
 * All conditions must hold, and both ends of the dates and of the amounts are included.
 */
function isWanted(visit: Visit, slip: DdaSlip, query: BillQuery) {
  // Without limits, 0 and `Infinity` let every amount from zero up pass. Limits that were sent are
  // text such as "1250.5", hence the `Number` below, and they're compared in reais, not in cents.
  const { situacaoObrigacoes, valorMinimo = 0, valorMaximo = Infinity, numeroDocumento } = query;
  // The document belongs to the beneficiary unless the query asks for the payer with "S". It's
  // only compared if the query has a `numeroDocumento`.
  const document = (query.indicadorSacado === 'S' ? slip.debtor : slip.issuer)?.document;
  // The requested situation matches if it's the slip's own or the code for any situation. With
  // that code the first test holds for every slip.
  return (
    [ANY_SITUATION, situationOf(visit, slip).id].includes(situacaoObrigacoes) &&
    slip.due >= DateUtil.newDate(query.dataInicio) &&
    slip.due <= DateUtil.newDate(query.dataFim) &&
    reais(listedAmount(slip)) >= Number(valorMinimo) &&
    reais(listedAmount(slip)) <= Number(valorMaximo) &&
    (!numeroDocumento || numeroDocumento === document)
  );
}

export const answers = [
  answer(
    getBillList,
    (visit) => {
      const { bank, customer, body } = visit;
      // This comes before the slips are looked at, so a customer without a contract gets this
      // warning even if there are slips in their name.
      if (!membershipOf(bank, customer).contract) return { advertencias: [{ textoMensagem: NOT_A_MEMBER }] };
      const obrigacoes = slipsOf(visit)
        .filter((slip) => isWanted(visit, slip, body))
        .map((slip) => ({
          chaveOBR: String(numberOf(bank, slip)),
          nomeCedente: slip.issuer.name,
          nomeSacado: slip.debtor.name,
          nomeSacadorAvalista: slip.guarantor?.name,
          valorDocumento: reais(listedAmount(slip)),
          dataVencimento: dayText(slip.due),
          textoEstadoObrigacao: situationOf(visit, slip).text,
          linhaDigitavel: slip.typedLine,
        }));
      // The warning is tied to the filtered list: if slips exist but none fits the query, the
      // answer is still `NO_BILLS`. With slips, the warnings must be empty, because `checkList`
      // drops the list as soon as it finds one.
      return { obrigacoes, advertencias: obrigacoes.length > 0 ? [] : [{ textoMensagem: NO_BILLS }] };
    },
    { fields: { situacaoObrigacoes: ANY, dataInicio: ANY, dataFim: ANY, tipoObrigacao: 1, indicadorTransacao: 1 } },
  ),
];
