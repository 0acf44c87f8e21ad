import type { Receipt } from '@/journeys/receipt/receipt';
import { dayForBank } from '../shared/dayForBank';
import { fetchCardPaymentReceipt, fetchPaymentReceipt, fetchReceiverReceipt, type ReceiptAnswer } from './operations';

interface Named {
  /** "DD/MM/YYYY" */
  date: string;
  endToEndId: string;
}

const read = ({ comprovante, tokenPgr }: ReceiptAnswer): Receipt => ({ text: comprovante, token: tokenPgr });
const query = ({ date, endToEndId }: Named) => ({ dataPagamento: dayForBank(date), identificadorBacen: endToEndId });

// For `openReceipt`: the same payment as seen by who has paid, by who was paid, and by the card.
export const paymentReceipt = async (payment: Named) => read(await fetchPaymentReceipt(query(payment)));
/** For `useQuery`. What was paid stays as it is. */
export const receiptQuery = (payment: Named) => ({
  queryKey: ['pix receipt', payment],
  queryFn: () => paymentReceipt(payment),
  staleTime: Number.POSITIVE_INFINITY,
});
export const receiverReceipt = async (payment: Named) => read(await fetchReceiverReceipt(query(payment)));
export const cardReceipt = async ({ date, endToEndId }: Named) =>
  read(
    await fetchCardPaymentReceipt({
      dataAutorizacao: dayForBank(date),
      codigoIdentificadorPagamentoInstantaneoCartao: endToEndId,
    }),
  );
