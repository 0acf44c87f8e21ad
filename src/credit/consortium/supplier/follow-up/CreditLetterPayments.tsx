/*
 * Lists the customer's payments to sellers, each with its amount, receiver, date and state. A tap
 * opens the payment's own screen and passes only its number, with which that screen finds the
 * payment again.
 */
import { withSlashes } from '@/core/date';
import type { ScreenProps } from '@/core/navigation';
import { inReais } from '@/core/text';
import { LoadedRows } from '@/journeys/lists/LoadedRows';
import { ProposalRow } from '@/journeys/tracker/Tracker';
import { CreditPage } from '../../../shared/CreditPage';
import { buildNavigatorParams } from '../../navigation';
import { paidAmount } from '../letters';
import { usePayments } from './payments';
import { paymentState } from './states';

/**
 * Rows appear in the order of the server's answer, as nothing is sorted here. The amount in a row
 * is the part paid from the letters, without the entrance, as on the payment's own screen.
 */
export default function CreditLetterPayments({ navigation }: ScreenProps) {
  const query = usePayments();
  return (
    <CreditPage heading="Pagamentos a fornecedores">
      <LoadedRows
        query={query}
        empty={{
          iconName: 'banking-money-send',
          title: 'Nenhum pagamento ainda',
          text: 'Os pagamentos com sua carta de crédito aparecem aqui.',
        }}
      >
        {(payment) => (
          <ProposalRow
            key={payment.numeroSolicitacao}
            title={payment.textoBem}
            description={`${inReais(paidAmount(payment))} para ${payment.nomeFavorecido}\nPedido em ${withSlashes(payment.dataSolicitacao)}`}
            state={paymentState(payment.codigoEstadoSolicitacao)}
            onPress={() =>
              navigation.navigate('CreditLetterPayment', buildNavigatorParams({ numeroSolicitacao: payment.numeroSolicitacao }))
            }
          />
        )}
      </LoadedRows>
    </CreditPage>
  );
}
