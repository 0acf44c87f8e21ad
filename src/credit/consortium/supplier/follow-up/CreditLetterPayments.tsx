import type { Navigation } from '@/core/navigation';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { ProposalRow } from '@/journeys/tracker/Tracker';
import { CreditPage } from '../../../shared/CreditPage';
import { DateUtilDotToBar, formatNumberToCurrency as money } from '../../../shared/format';
import { buildNavigatorParams } from '../../navigation';
import { paidAmount } from '../letters';
import { usePayments } from './payments';
import { paymentState } from './states';

export default function CreditLetterPayments({ navigation }: { navigation: Navigation }) {
  const query = usePayments();
  return (
    <CreditPage heading="Pagamentos a fornecedores">
      <Loaded query={query}>
        {(payments) =>
          payments.length === 0 ? (
            <Message
              iconName="banking-money-send"
              title="Nenhum pagamento ainda"
              text="Os pagamentos com sua carta de crédito aparecem aqui."
            />
          ) : (
            <CardRows>
              {payments.map((payment) => (
                <ProposalRow
                  key={payment.numeroSolicitacao}
                  title={payment.textoBem}
                  description={`${money(paidAmount(payment))} para ${payment.nomeFavorecido}\nPedido em ${DateUtilDotToBar(payment.dataSolicitacao)}`}
                  state={paymentState(payment.codigoEstadoSolicitacao)}
                  onPress={() =>
                    navigation.navigate(
                      'CreditLetterPayment',
                      buildNavigatorParams({ numeroSolicitacao: payment.numeroSolicitacao }),
                    )
                  }
                />
              ))}
            </CardRows>
          )
        }
      </Loaded>
    </CreditPage>
  );
}
