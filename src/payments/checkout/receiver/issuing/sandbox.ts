/*
 * Plays the bank for the two issuing operations. For a new charge it first turns the body into
 * cents and dates, then insists on the rules one after another, and only then issues the charge,
 * so a refused request creates none. The first rule that fails decides the message. Codes for
 * slips and Pix are made right after the charge.
 */
import { DateUtil } from '@/core/date';
import { benefitProblem } from '@/journeys/amounts/benefits';
import { ANY, answer, cents, reais, refuse } from '@/sandbox';
import { linkOf, pixCodeOf, slipOf } from '../../register/channels/sandbox';
import { issueCharge } from '../../register/sandbox';
import { isCard, PAYMENT_TYPE } from '../../shared/codes';
import { contactOf } from '../contacts/sandbox';
import { covenantOf, ownKey } from '../covenant/sandbox';
import { getBankslipMinValue, postCharge } from './operations';

/**
 * In cents, so the minimum is answered as 10 reais.
 */
const LEAST_SLIP = 1_000;

/**
 * Cuts off a time if there is one: 2025-03-31 23:59:59 is read as 2025-03-31.
 */
const dayOf = (text: string) => DateUtil.newDate(text.slice(0, 10));

/**
 * Throws, so neither the later rules nor the issuing run once a rule has failed.
 */
function insist(holds: unknown, message: string) {
  if (!holds) throw refuse(422, message);
}

export const answers = [
  answer(getBankslipMinValue, () => ({ valorMinimoBoleto: reais(LEAST_SLIP) })),
  answer(
    postCharge,
    ({ bank, asker, customer, account, body }) => {
      const covenant = covenantOf(bank, customer, body.numeroConvenio);
      const kinds = body.listaTipoPagamento.map(({ codigoTipoPagamento }) => codigoTipoPagamento);
      const amount = cents(body.valorSolicitacaoPagamento);
      // The first entry that carries a key supplies the one key of the charge.
      const pixKey = body.listaTipoPagamento.find(
        (kind) => kind.codigoChavePagamentoInstantaneo,
      )?.codigoChavePagamentoInstantaneo;
      const contact = body.codigoPessoa
        ? contactOf(bank, customer, (each) => each.codigoPessoa === body.codigoPessoa)
        : undefined;
      const lastDay = body.timestampLimiteSolicitacaoPagamento ? dayOf(body.timestampLimiteSolicitacaoPagamento) : undefined;
      const discounts = (body.descontos ?? []).map((each) => ({
        until: DateUtil.newDate(each.dataLimiteParaAplicarDesconto),
        amount: cents(each.valorNominalDesconto),
      }));
      // dataVencimento alone decides whether the charge is due. Without it, rates and discounts in
      // the body have no effect.
      const due = body.dataVencimento
        ? { day: dayOf(body.dataVencimento), interest: body.percentualJuros ?? 0, fine: body.percentualMulta ?? 0, discounts }
        : undefined;

      // The length has to be tested too, because every is true for an empty list.
      insist(
        kinds.length > 0 && kinds.every((kind) => covenant.kinds.includes(kind)),
        'O convênio não aceita estas formas de pagamento',
      );
      insist(!kinds.includes(PAYMENT_TYPE.PIX) || ownKey(bank, customer, pixKey), 'Esta chave Pix não está ativa na sua conta');
      // An amount of 0 passes only if there is neither a due date nor a card among the kinds.
      insist(amount > 0 || !(due || kinds.some(isCard)), 'Informe o valor da cobrança');
      // Given a due date, 999 cents are refused for a slip and 1000 are accepted.
      insist(
        !kinds.includes(PAYMENT_TYPE.BOLETO) || (due && amount >= LEAST_SLIP),
        'O boleto precisa de vencimento e do valor mínimo',
      );
      if (due) {
        insist(body.devedor?.cpfCnpj, 'Informe o pagador');
        // Counting from midnight allows a charge that is due today. If there is no limit, the due
        // day is compared with itself and passes.
        insist(
          +due.day >= bank.clock.now().setHours(0, 0, 0, 0) && due.day <= (lastDay ?? due.day),
          'Confira o vencimento e a data limite',
        );
        // A discount may last until the due day itself, and the amounts have to fall just as in
        // the form.
        insist(
          discounts.every(({ until }) => until <= due.day) &&
            !benefitProblem({ discounts: discounts.map((each) => each.amount), amount, mustFall: true }),
          'Confira os descontos',
        );
      }

      // The debtor is built from the stored contact; devedor in the body was only checked for a
      // document. Padding restores leading zeros, so a cpf of 123 becomes 00000000123, while a
      // cnpj is filled up to 14 digits.
      const charge = issueCharge(bank, {
        receiver: { name: asker.name, document: asker.document, account },
        covenant: covenant.number,
        name: body.nomeSolicitacaoPagamento,
        isSingle: body.indicadorPagamentoUnico,
        debtor: contact && {
          name: contact.nome,
          document: String(contact.cpf || contact.cnpj).padStart(contact.cpf ? 11 : 14, '0'),
        },
        amount,
        kinds,
        pixKey,
        lastDay,
        due,
      });
      // The payer finds them among their slips and Pix charges before anybody has opened the charge.
      if (kinds.includes(PAYMENT_TYPE.BOLETO)) slipOf(bank, charge);
      // Separate from the test for slips, because a charge can accept both and then needs both
      // codes.
      if (kinds.includes(PAYMENT_TYPE.PIX)) pixCodeOf(bank, charge);
      return { numeroSolicitacaoPagamento: charge.number, urlSolicitacaoPagamento: linkOf(charge) };
    },
    { fields: { numeroConvenio: ANY, nomeSolicitacaoPagamento: ANY, valorSolicitacaoPagamento: ANY, listaTipoPagamento: ANY } },
  ),
];
