import type { ScreenProps } from '@/core/navigation';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details, fact } from '@/journeys/pages/Details';
import { Note } from '@/journeys/pages/Note';
import { CreditPage } from '../../shared/CreditPage';
import { convertNumberOperation } from '../../shared/format';
import type { HomeKey } from './operations';

interface Params {
  proposal?: HomeKey;
  /** Undefined if nobody has told it. Customers then don't read whom they owe the instalments. */
  hasFunding?: boolean;
  initParcel?: string;
  taxValue?: string;
  currentDate?: string;
}

export default function ZUDFinancing({ navigation, route }: ScreenProps<Params>) {
  const { proposal, hasFunding, initParcel, taxValue, currentDate } = route.params;
  const isWithBuilder = hasFunding === false;
  return (
    <CreditPage heading="Contrato de financiamento">
      <Details
        details={[
          ...fact('Contrato', proposal?.numeroContrato && convertNumberOperation(proposal.numeroContrato)),
          ...fact('Quem financia', hasFunding ? 'Kovara' : isWithBuilder && 'Construtora'),
          ...fact('Parcela atual', initParcel),
          ...fact(hasFunding ? 'Taxa de juros' : 'Correção', taxValue),
          ...fact('Valores de', currentDate),
        ]}
      />
      {hasFunding ? (
        <CardRows>
          <NavigationLine
            label="Parcelas e boletos"
            prefixIconProps={{ name: 'file-dollar' }}
            onPress={() => navigation.navigate('FinancingBills')}
          />
        </CardRows>
      ) : (
        isWithBuilder && <Note>Enquanto o banco não financia este imóvel, as parcelas são pagas à construtora.</Note>
      )}
    </CreditPage>
  );
}
