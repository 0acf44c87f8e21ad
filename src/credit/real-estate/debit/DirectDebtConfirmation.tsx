import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { fact } from '@/journeys/pages/Details';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { directDebitFlow } from './flow';

export default function DirectDebtConfirmation(props: FlowProps) {
  const { navigation } = props;
  const { draft } = useFlow(directDebitFlow, props);
  const isDebited = draft.paysBy === 'debit';
  return (
    <ResultScreen
      title={isDebited ? 'Débito autorizado' : 'Você volta a pagar por boleto'}
      text={
        isDebited
          ? 'As próximas parcelas saem da sua conta. Confira se ficou algum boleto a pagar.'
          : 'As próximas parcelas chegam por boleto.'
      }
      details={fact('Pedido', String(draft.requestNumber || ''))}
      onClose={() => navigation.goBack()}
      next={{ label: 'Ver financiamento' }}
    />
  );
}
