/*
 * Cancels a fund order once the customer agrees. The kind of movement decides the wording of the
 * question and the direction in which the fund's total should change. The lookup judges success
 * first by the list of cancellable orders and then by that total.
 */
import { inReais, Money } from '@/core/text';
import { showToast } from '@/design-system/components/overlay/showToast';
import { ask } from '@/journeys/asking/ask';
import { order } from '@/journeys/order/order';
import { totalChange } from '@/journeys/order/totalChange';
import { cancelTransactionV5, type FundMovement, getAgreementNumber } from '../operations';
import { loadCancellable, requestTotal } from '../queries';

const APP_CHANNEL = 20;

const bodyOf = (movement: FundMovement, numeroConvenio: number) => ({
  numeroDocumento: movement.numeroDocumento,
  indicadorConfirmacao: 1,
  numeroFundo3: movement.codigoFundo,
  numeroSolicitacaoMovimento: movement.numeroSolicitacaoMovimento,
  numeroPagamentoSolicitacaoOrigem: movement.numeroPagamentoSolicitacaoOrigem,
  valorCancelamento: movement.valorMovimento,
  numeroConvenio,
  codigoIdentificadorCanal: APP_CHANNEL,
  textoInformacaoUsuario: '',
  textoMotivoDevolucao: '',
});

/**
 * An empty type falls back to a general word, so lines and buttons still have a label.
 */
export const kindOf = ({ textoTipoMovimento }: FundMovement) => textoTipoMovimento || 'Movimentação';

/** Nothing is paid to anybody, so no password is needed. */
export async function cancelMovement(movement: FundMovement): Promise<void> {
  const kind = kindOf(movement).toLowerCase();
  // Decided by the wording of the type in lower case: "Resgate total" is a redemption, and a text
  // without that word is treated as an investment.
  const isRedemption = /resgate/.test(kind);
  const money = isRedemption ? 'continua investido' : 'vai para a sua conta Kovara';
  const agrees = await ask({
    icon: 'undo',
    title: `Cancelar ${kind} de ${inReais(movement.valorMovimento)}?`,
    text: `A movimentação no fundo ${movement.nomeReduzidoFundo} é desfeita${movement.textoTipoMovimento && `, e o valor ${money}`}.`,
    yes: `Cancelar ${kind}`,
    no: 'Manter',
    critical: true,
  });
  if (!agrees) return;
  const amount = Money.cents(movement.valorMovimento);
  // Undoing a redemption leaves the money in the fund, and undoing an investment takes it out. For
  // 250.00 the expected change is 25000 or -25000 cents.
  const total = totalChange(() => requestTotal(movement.codigoFundo), isRedemption ? amount : -amount, {});
  const done = await order({
    // Both results are merged, because `send` needs the agreement number and `lookUp` passes the
    // rest on to `total`.
    prepare: async () => ({ ...(await getAgreementNumber()), ...(await total.prepare()) }),
    send: ({ numeroConvenio }) => cancelTransactionV5(bodyOf(movement, numeroConvenio)),
    async lookUp(prepared) {
      // An order still in the list hasn't been cancelled. One that is gone may simply have become
      // too old to cancel, so the total has the last word.
      const left = await loadCancellable(movement.codigoFundo);
      return left.some(({ numeroDocumento }) => numeroDocumento === movement.numeroDocumento)
        ? undefined
        : total.lookUp(prepared);
    },
    // An order can't be cancelled twice.
    repeatable: true,
  });
  if (done) showToast({ message: 'Movimentação cancelada.' });
}
