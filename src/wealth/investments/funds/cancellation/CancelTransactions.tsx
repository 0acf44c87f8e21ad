/*
 * Lists the orders that can still be cancelled and starts the cancellation of the one pressed. The
 * route may name a fund, whose code narrows the query, and may bring along orders that are already
 * known. A press goes to cancelMovement, which asks the customer and sends the order.
 */
import { withSlashes } from '@/core/date';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { inReais } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { LoadedRows } from '@/journeys/lists/LoadedRows';
import type { FundMovement, OfFund } from '../operations';
import { loadCancellable } from '../queries';
import { cancelMovement, kindOf } from './cancel';

interface Params {
  fund?: OfFund;
  transactions?: FundMovement[];
  smartLink?: boolean;
  byOtherOptionsMenu?: boolean;
}

/** Orders that can still be cancelled, for one fund or for all. */
export default function CancelTransactions({ route }: ScreenProps<Params>) {
  const { fund, transactions } = route.params;
  const query = useAnswer(loadCancellable, fund?.codigoFundo);
  // The orders from the route fill the list until the query answers. If it fails without data they
  // are dropped, so the customer isn't offered an order from an outdated list that may no longer
  // be cancellable.
  const data = query.data ?? (query.error ? undefined : transactions);
  return (
    <ScreenContainer header="Cancelar movimentação">
      <LoadedRows
        query={{ ...query, data }}
        isPart
        title="Escolha o que cancelar"
        empty={{
          iconName: 'undo',
          title: 'Nenhuma movimentação para cancelar',
          text: 'As que ainda podem ser canceladas aparecem aqui.',
        }}
      >
        {(movement) => (
          <NavigationLine
            key={movement.numeroDocumento}
            label={kindOf(movement)}
            description={`${movement.nomeReduzidoFundo}\n${withSlashes(movement.dataMovimento)}`}
            value={inReais(movement.valorMovimento)}
            onPress={() => cancelMovement(movement)}
          />
        )}
      </LoadedRows>
    </ScreenContainer>
  );
}
