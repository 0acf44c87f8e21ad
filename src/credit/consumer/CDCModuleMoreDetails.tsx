import { Details, fact } from '@/journeys/pages/Details';
import { CreditPage } from '../shared/CreditPage';
import { type Figures, financedFigures, rateFigures } from '../shared/figures';
import { formatNumberToCurrency } from '../shared/format';
import { CdcModuleTexts } from './texts';

export default function CDCModuleMoreDetails({ route }: { route: { params: { data: Figures } } }) {
  const { data } = route.params;
  const total = fact('Soma das parcelas', formatNumberToCurrency(data.valorTotalSomatorioParcela));
  return (
    <CreditPage heading={CdcModuleTexts.moreDetails}>
      <Details title="Valores" details={[...financedFigures(data), ...total]} />
      <Details title="Taxas" details={rateFigures(data)} />
    </CreditPage>
  );
}
