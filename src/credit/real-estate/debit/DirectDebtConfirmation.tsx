import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { fact } from '@/journeys/pages/Details';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { directDebitFlow } from './flow';

export default function DirectDebtConfirmation(props: FlowProps) {
  const { navigation } = props;
  const { draft } = useFlow(directDebitFlow, props);
  const isDebited = draft.paysBy === 'debit';
  const close = () => navigation.goBack();
  return (
    <ResultScreen
      navigation={navigation}
      title={isDebited ? 'Débito autorizado' : 'Você volta a pagar por boleto'}
      text={
        isDebited ? 'Vale a partir da próxima parcela. O que já venceu continua no boleto.' : 'Vale a partir da próxima parcela.'
      }
      details={fact('Pedido', String(draft.requestNumber ?? ''))}
      onClose={close}
      next={{ label: 'Concluir', onPress: close }}
    />
  );
}
