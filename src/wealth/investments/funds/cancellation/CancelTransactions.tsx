import { useQuery } from '@tanstack/react-query';
import { queryClient } from '@/core/query';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { formatCurrencyBRL, writeDay } from '../../shared/format';
import type { FundMovement, OfFund } from '../operations';
import { cancellableQuery } from '../queries';
import { cancelMovement } from './cancel';

const RULE = 'Uma aplicação pode ser cancelada no mesmo dia; um resgate, até o valor chegar à conta.';

/** What can still be taken back: of the given fund, or of all. */
export default function CancelTransactions({ route }: { route: { params?: { fund?: OfFund; transactions?: FundMovement[] } } }) {
  const { fund, transactions } = route.params ?? {};
  const query = useQuery({ ...cancellableQuery(fund?.codigoFundo), placeholderData: transactions }, queryClient);
  return (
    <ScreenContainer header={<NavbarHeader title="Cancelar movimentação" />}>
      <Loaded query={query} shapes={1}>
        {(movements) =>
          movements.length === 0 ? (
            <Message iconName="undo" title="Nenhuma movimentação para cancelar" text={RULE} />
          ) : (
            <CardRows title="Escolha o que cancelar">
              {movements.map((movement) => (
                <NavigationLine
                  key={movement.numeroDocumento}
                  chevron
                  label={movement.textoTipoMovimento}
                  description={`${movement.nomeReduzidoFundo}\n${writeDay(movement.dataMovimento)}`}
                  value={formatCurrencyBRL(movement.valorMovimento)}
                  onPress={() => cancelMovement(movement)}
                />
              ))}
            </CardRows>
          )
        }
      </Loaded>
    </ScreenContainer>
  );
}
