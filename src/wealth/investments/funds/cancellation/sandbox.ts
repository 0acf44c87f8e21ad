/*
 * Answers the cancellation requests in the sandbox from the customer's own fund movements. The
 * same filter feeds the lists and the cancellation, so an order is judged again by the same rule
 * when it is cancelled. It can therefore be refused although it was listed a moment earlier.
 */
import { ANY, answer, type Customer, cents, freeOf, investing, reais, refuse, wireDay } from '@/sandbox';
import { MOVEMENT_NAMES } from '../../portfolio/sandbox';
import { cancelTransactionV5, getAgreementNumber, getCancelTransactions, requestCancelTransactions } from '../operations';

/**
 * Given out by getAgreementNumber and required by cancelTransactionV5, so both must use this one
 * constant.
 */
const AGREEMENT = 4100;

/** Also for goals, which have no list of their own. Money that was redeemed or pledged since can't be given back. */
const cancellable = ({ investments }: Customer, now: Date) =>
  investments
    .filter(({ kind }) => kind === 'fund')
    .flatMap((fund) =>
      fund.movements
        .filter((each) => investing.isCancellable(each, now) && each.amount <= freeOf(fund))
        .map((movement) => ({ fund, movement })),
    );

/**
 * Amounts lose their sign here: movements of -300.00 and 300.00 are both listed as 300.00, and the
 * type tells them apart.
 */
const recordsOf = (customer: Customer, now: Date) =>
  cancellable(customer, now).map(({ fund, movement }) => ({
    codigoFundo: Number(fund.code),
    nomeReduzidoFundo: fund.name,
    textoTipoMovimento: MOVEMENT_NAMES[movement.kind],
    dataMovimento: wireDay(movement.date),
    valorMovimento: reais(Math.abs(movement.amount)),
    numeroDocumento: movement.number,
    numeroSolicitacaoMovimento: movement.number,
    numeroPagamentoSolicitacaoOrigem: 0,
  }));

/**
 * The list for a single fund leaves out `codigoFundo`, while the list for all funds keeps it.
 * Whoever reads the former has to add the fund, as the cancellation needs it.
 */
export const answers = [
  answer(requestCancelTransactions, ({ customer, bank }) => ({ listaOperacao: recordsOf(customer, bank.clock.now()) })),
  answer(getCancelTransactions, ({ body, customer, bank }) => ({
    movimentacoes: recordsOf(customer, bank.clock.now()).flatMap(({ codigoFundo, ...movement }) =>
      codigoFundo === body.codigoFundo ? movement : [],
    ),
  })),
  answer(getAgreementNumber, () => ({ numeroConvenio: AGREEMENT })),
  answer(
    cancelTransactionV5,
    ({ body, customer, bank }) => {
      // Number, fund and amount must all fit one movement. The sign is dropped again because the
      // lists sent the amount without it.
      const found = cancellable(customer, bank.clock.now()).find(
        ({ fund, movement }) =>
          movement.number === body.numeroDocumento &&
          Number(fund.code) === body.numeroFundo3 &&
          Math.abs(movement.amount) === cents(Number(body.valorCancelamento)),
      );
      if (!found) throw refuse(422, 'Esta movimentação não pode mais ser cancelada');
      bank.cancelMovement(found.movement);
    },
    {
      fields: {
        indicadorConfirmacao: 1,
        codigoIdentificadorCanal: 20,
        numeroConvenio: AGREEMENT,
        numeroSolicitacaoMovimento: ANY,
        textoInformacaoUsuario: '',
        textoMotivoDevolucao: '',
      },
    },
  ),
];
