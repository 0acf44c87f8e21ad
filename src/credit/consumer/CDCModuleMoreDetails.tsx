/*
 * Lists the amounts, rates and payment details behind a financed purchase. It works only from its
 * route parameters and loads nothing, so the figures are those that the calling screen showed.
 */
import type { ScreenProps } from '@/core/navigation';
import { inReais, isYes } from '@/core/text';
import { Details, fact } from '@/journeys/pages/Details';
import { CreditPage } from '../shared/CreditPage';
import { type Figures, financedFigures, rateFigures } from '../shared/figures';
import type { FinancedPurchase } from './flow';
import { CdcModuleTexts } from './texts';

interface Params extends Pick<FinancedPurchase, 'dataClient'> {
  /**
   * Figures and the skipping data share one flat object, so the same value can be passed to
   * financedFigures and rateFigures.
   */
  data: Figures & Pick<FinancedPurchase, 'pulaParcelaProps'>;
}

export default function CDCModuleMoreDetails({ route }: ScreenProps<Params>) {
  const { data, dataClient } = route.params;
  // Undefined if nothing is known about skipping. The row then gets no value, which differs from a
  // known no, shown as "Não disponível".
  const skipping = data.pulaParcelaProps?.indicadorPulaParcela;
  // A list, like every result of fact, so it is spread after the other figures.
  const total = fact('Soma das parcelas', inReais(data.valorTotalSomatorioParcela));
  return (
    <CreditPage heading={CdcModuleTexts.moreDetails}>
      <Details title="Valores" details={[...financedFigures(data), ...total]} />
      <Details title="Taxas" details={rateFigures(data)} />
      <Details
        title="Pagamento"
        details={[
          ...fact('Titular', dataClient?.nomeCliente),
          ...fact('Conta de débito', dataClient?.textoContaDebito),
          ...fact('Pular parcela', skipping && (isYes(skipping) ? 'Disponível' : 'Não disponível')),
        ]}
      />
    </CreditPage>
  );
}
