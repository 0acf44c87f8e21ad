/*
 * Shows a searchable list of recent recipients and starts a payment to the one that is pressed.
 * The row is converted for display, but payRecent gets the raw record and looks the recipient up
 * again before a draft reaches goOn. If another key is needed, the customer returns to the key tab
 * with the same parameters.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { SearchCards } from '@/journeys/lists/SearchCards';
import { Loaded } from '@/journeys/pages/Loaded';
import { getKeyLabelWithoutType } from '../../../shared/key';
import { goOn, goToKey, type PayeeParams } from '../goOn';
import type { RecentPayee } from '../operations';
import { payeeOfRecent } from './known';
import { PayeeLine } from './PayeeLine';
import { payRecent } from './payAgain';
import { idOf, loadRecentPayees } from './recents';

/**
 * Sent as the requested number of entries. The search gets just the loaded list, so it can't find
 * recipients beyond it.
 */
const ALL = 50;

/**
 * The key is included both as stored and as displayed, so either spelling can be matched.
 */
const textsOf = ({ nomeCliente, identificadorBacen: key, nomeInstituicao, agencia, conta }: RecentPayee) => [
  nomeCliente,
  key,
  key && getKeyLabelWithoutType(key),
  nomeInstituicao,
  agencia,
  conta,
];

/** All recent recipients. */
export default function PixRecentPayments({ navigation, route }: ScreenProps<PayeeParams>) {
  const { params = {} } = route;
  const query = useAnswer(loadRecentPayees, ALL);
  const way = {
    safeMode: params.safeMode,
    // Passing params on keeps an alternative payment method, or an amount and date from the voice
    // assistant, in force for a recipient chosen here.
    onPayment: (draft: Parameters<typeof goOn>[0]) => goOn(draft, navigation, params),
    goToKey: () => goToKey(navigation, params),
  };
  return (
    <ListScreen header="Últimos Pix realizados">
      <Loaded
        query={query}
        empty={{ iconName: 'fin-pix', title: 'Nenhum Pix realizado recentemente', action: { label: 'Fazer um Pix' } }}
      >
        {(recents) => (
          <SearchCards
            placeholder="Busque por nome, chave ou banco"
            sections={[{ key: 'all', data: recents }]}
            textsOf={textsOf}
            onRefresh={query.refetch}
            keyExtractor={idOf}
            renderRow={(recent) => <PayeeLine payee={payeeOfRecent(recent)} onPress={() => void payRecent(recent, way)} />}
          />
        )}
      </Loaded>
    </ListScreen>
  );
}
