/*
 * Asks which consignor deducts the instalments, out of those that the chosen credit line carries
 * in listaConvenio. It makes no request of its own, and a line without that list leaves the card
 * without rows.
 */
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import type { FlowProps } from '@/journeys/flow/flow';
import { CardRows } from '@/journeys/pages/CardRows';
import { CreditPage } from '../../shared/CreditPage';
import { usePorting } from '../flow';

export default function PortabilityConsignor(props: FlowProps) {
  const { draft, next, page } = usePorting(props);
  return (
    <CreditPage {...page} title="Quem desconta as parcelas?">
      <CardRows>
        {draft.line?.listaConvenio?.map((consignor) => (
          <NavigationLine
            key={consignor.numeroConvenio}
            label={consignor.nomeConvenio}
            onPress={() => void next({ consignor })}
          />
        ))}
      </CardRows>
    </CreditPage>
  );
}
