/*
 * Shows the points balance and lets the customer pick the product that new points turn into. The
 * current conversion is preselected until the customer picks something else. Continuing hands the
 * bank's answer, the chosen product and the balance to goOn, which decides between the bank's own
 * steps and the partner's journey.
 */
import { useState } from 'react';
import type { Navigation, ScreenProps } from '@/core/navigation';
import { open } from '@/core/open';
import { useAnswer } from '@/core/query';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { ChoiceButton } from '@/journeys/asking/ChoiceButton';
import { Details } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { journeys } from '../../shared/journeys';
import { describePoints, usePoints } from '../points/balance';
import {
  type Conversion,
  codeProductCashback,
  codeProductInvestment,
  findConversion,
  type Product,
  zeroValue,
} from './operations';

/**
 * Extends the bank's whole answer, so that the screen can pass it on as it is.
 */
interface Choice extends Conversion {
  productSelect: Product;
  pointsPontara?: number;
}

/** The bank itself converts points to some products. The others have a journey run by the partner. */
export function goOn({ productSelect, pointsPontara, ...conversion }: Choice, navigation: Navigation) {
  const { listaProduto: listProducts = [], adesaoAtual, pendenciaDotz: pendencyDotz } = conversion;
  // Without a conversion the current product is the one with code 0, which stands for not
  // converting.
  const current = listProducts.find(({ codigoProduto }) => codigoProduto === (adesaoAtual?.codigoProduto ?? zeroValue));
  // Adds the current share and day to the product, so that the first step can start from them.
  // Without a conversion it is the plain product.
  const currentProduct = current && { ...current, ...adesaoAtual };
  // Ending a conversion counts as the bank's own work, so zeroValue belongs in this list. A
  // product with code 3, for example, goes to the partner.
  if ([codeProductCashback, codeProductInvestment, zeroValue].includes(productSelect.codigoProduto)) {
    const params = { screenOrigin: 'Cashback', listProducts, currentProduct, productSelect, pendencyDotz };
    navigation.navigate('Step1CashbackAutomatic', params);
  } else {
    const params = { currentProduct, productSelect, listProducts, pointsPontara };
    void open(journeys.pointsConversion('switch-textos', params), navigation);
  }
}

/** The customer chooses what new points are converted to automatically. */
export default function AutomaticConversionScreen({ navigation }: ScreenProps) {
  const points = usePoints();
  const query = useAnswer(findConversion);
  // Undefined until the customer picks something, so the selection follows the bank's answer when
  // that arrives.
  const [chosen, choose] = useState<string>();
  const { listaProduto = [], adesaoAtual } = query.data ?? {};
  const current = String(adesaoAtual?.codigoProduto ?? zeroValue);
  const productSelect = listaProduto.find(({ codigoProduto }) => String(codigoProduto) === (chosen ?? current));
  // Not converting is no choice if nothing is being converted, so the button then gets no product.
  // Picking the current product again is allowed, because its share or day may change.
  const changesNothing = productSelect?.codigoProduto === zeroValue && !adesaoAtual;
  return (
    <ScreenContainer
      header="Conversão automática"
      footer={
        listaProduto.length > 0 && (
          <ChoiceButton
            label="Continuar"
            chosen={changesNothing ? undefined : productSelect}
            onPress={(productSelect) => goOn({ ...query.data, productSelect, pointsPontara: points.data }, navigation)}
          />
        )
      }
    >
      <Details details={[{ label: 'Saldo', value: describePoints(points) }]} />
      <Loaded query={query}>
        {() => (
          <RadioButtonGroup
            label="No que seus pontos se transformam?"
            options={listaProduto.map(({ codigoProduto, nomeProduto, textoProduto }) => ({
              id: String(codigoProduto),
              label: nomeProduto,
              description: String(codigoProduto) === current ? 'Sua escolha atual' : textoProduto,
            }))}
            selectedId={chosen ?? current}
            onSelect={choose}
          />
        )}
      </Loaded>
    </ScreenContainer>
  );
}
