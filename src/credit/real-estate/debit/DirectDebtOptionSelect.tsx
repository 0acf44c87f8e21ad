import { useAnswer } from '@/core/query';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { LoadedRows } from '@/journeys/lists/LoadedRows';
import { CreditPage } from '../../shared/CreditPage';
import { directDebitFlow, progressAt } from './flow';
import { listDebitAccounts } from './operations';

export default function DirectDebtOptionSelect(props: FlowProps) {
  const { next } = useFlow(directDebitFlow, props);
  const query = useAnswer(listDebitAccounts, undefined, { select: ({ listaConta = [] }) => listaConta });
  return (
    <CreditPage heading="Débito em conta" progress={progressAt('DirectDebtOptionSelect')} title="De qual conta?">
      <LoadedRows
        query={query}
        empty={{
          iconName: 'bank-2',
          title: 'Você não tem conta para o débito',
          text: 'O débito das parcelas precisa de uma conta corrente no seu nome.',
        }}
      >
        {(account) => (
          <NavigationLine key={account.codigoConta} label={account.textoConta} onPress={() => void next({ account })} />
        )}
      </LoadedRows>
    </CreditPage>
  );
}
