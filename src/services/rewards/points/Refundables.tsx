/*
 * Lists purchases and bills that the balance covers, and swaps one for points when its row is
 * pressed. The press runs refund, which asks for confirmation, places the order and shows a toast
 * once that is done. refundOf describes the swap as money coming in; the row, the question, the
 * order and the toast all draw on it, so their wording agrees.
 */
import { DateUtil } from '@/core/date';
import { useAnswer } from '@/core/query';
import { Money } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { showToast } from '@/design-system/components/overlay/showToast';
import { ask } from '@/journeys/asking/ask';
import { actionOf, headOf, type Movement } from '@/journeys/movement/movement';
import { order } from '@/journeys/order/order';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { writePts } from './balance';
import { confirmRefund, listPoint, type Refundable } from './operations';

/**
 * Applied after the filter on price, so dearer entries don't use up places. With 1000 points,
 * entries that cost 1200, 300 and 1000 leave the last two.
 */
const SHOWN = 5;

/** Recent purchases and bills that the customer can pay with points. */
export function Refundables({ points }: { points: number }) {
  const query = useAnswer(listPoint);
  return (
    <Loaded query={query} what="as compras que você pode trocar por pontos">
      {(entries) => (
        <CardRows title="Troque uma compra por pontos">
          {entries
            .filter(({ quantidadePonto }) => quantidadePonto <= points)
            .slice(0, SHOWN)
            .map((entry) => (
              <NavigationLine
                key={entry.codigoTransacao}
                label={entry.descricao}
                description={`${DateUtil.format(entry.data, 'DD/MM')}, ${writePts(entry.quantidadePonto)}`}
                value={writeAmount(entry)}
                onPress={() => void refund(entry)}
              />
            ))}
        </CardRows>
      )}
    </Loaded>
  );
}

/**
 * The amount is read as cents, so a valor of 1250 means 12.50.
 */
const refundOf = ({ valor, descricao, data }: Refundable): Movement => ({
  does: 'receive',
  amount: Money.cents(valor),
  payee: `${descricao} (${DateUtil.format(data)})`,
});
const writeAmount = (entry: Refundable) => headOf(refundOf(entry)).amount;

async function refund(entry: Refundable) {
  const [amount, points] = [writeAmount(entry), writePts(entry.quantidadePonto)];
  const agreed = await ask({
    icon: 'pagar-receber',
    title: `${actionOf(refundOf(entry))} de volta?`,
    text: `O valor de ${entry.descricao} volta para a sua conta, em troca de ${points}. A troca não pode ser desfeita.`,
    yes: `Trocar ${points}`,
    no: 'Agora não',
  });
  // Nothing has been sent at this point, so declining leaves the purchase and the points as they
  // were.
  if (!agreed) return;
  // The lookUp callback fetches a fresh list: if the transaction is gone, the swap went through
  // and the entry is returned; if it is still there, the result is undefined.
  const done = await order({
    title: refundOf(entry),
    send: () => confirmRefund({ listaTransacao: [entry.codigoTransacao] }),
    // What has been refunded is no longer on offer.
    lookUp: async () =>
      (await listPoint()).some(({ codigoTransacao }) => codigoTransacao === entry.codigoTransacao) ? undefined : entry,
  });
  if (done) showToast({ message: `${amount} voltaram para a sua conta` });
}
