import type { ScreenProps } from '@/core/navigation';
import { Details, fact } from '@/journeys/pages/Details';
import { Note } from '@/journeys/pages/Note';
import { CreditPage } from '../../shared/CreditPage';
import type { HiringData } from '../simulation/operations';

export default function CETHiring({ route }: ScreenProps<{ cetData: HiringData }>) {
  const { financValue, numberInstallments, firstParcel, interestRateValue, cet } = route.params.cetData;
  return (
    <CreditPage heading="Custo efetivo total">
      <Details
        details={[
          ...fact('Valor financiado', financValue),
          ...fact('Parcelas', `${numberInstallments}, a primeira de ${firstParcel}`),
          ...fact('Taxa de juros', interestRateValue),
          ...fact('Custo efetivo total', cet),
        ]}
      />
      <Note>
        O custo efetivo total (CET) soma juros, seguros, impostos e despesas. Depois de avançar, você vê quanto é cada um deles.
      </Note>
    </CreditPage>
  );
}
