/*
 * Shows the chosen benefit with its value and price, and orders it once the company confirms. The
 * value and the item come with the route, while the price is looked up in the benefits query. A
 * finished order leads to PointsSpent, with the voucher's code if the answer has one.
 */
import type { ScreenProps } from '@/core/navigation';
import { inReais } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { order } from '@/journeys/order/order';
import { Details, fact } from '@/journeys/pages/Details';
import { writePoints } from '@/journeys/source';
import { adquirirVoucher, type BenefitItem } from './operations';
import { findBenefit, useBenefits } from './programme';

type Props = ScreenProps<{ codigoVoucher: number; valor: number; beneficio?: BenefitItem }>;

/** The company confirms the benefit here. */
export default function ContractForm({ navigation, route: { params } }: Props) {
  const { codigoVoucher, valor, beneficio } = params;
  // If no benefit is found, the button reads "Trocar pontos" without an amount, but the order can
  // still be sent, as it needs only the codes from the route.
  const benefit = findBenefit(useBenefits().data, codigoVoucher);
  const price = benefit && writePoints(benefit.quantidadeMinimoPontoResgate);
  const action = `Trocar ${price ?? 'pontos'}`;
  const details = [...fact('Benefício', beneficio?.nomeBeneficio), ...fact('Custa', price)];

  async function acquire() {
    // The route's codigoVoucher is the code of the benefit. The field of the same name in the
    // answer is the code to show to the partner.
    const wanted = { codigoBeneficioPessoaJuridica: codigoVoucher, codigoBeneficio: beneficio?.codigoBeneficio };
    const done = await order({
      title: [action, beneficio && `por ${beneficio.nomeBeneficio}`].filter(Boolean).join(' '),
      leave: () => navigation.navigate('CompanyPointsHome'),
      // The order can't be looked up: the company may have fewer points because of a colleague.
      send: () => adquirirVoucher(wanted),
    });
    if (!done) return;
    const code = fact('Código', done.answer.codigoVoucher);
    // Replaces this screen instead of adding one, so going back from the result doesn't return to
    // a form that could order again.
    navigation.replace('PointsSpent', {
      title: 'O benefício é da empresa',
      text: code.length
        ? 'Mostre o código ao parceiro. Ele também vai para o e-mail da empresa.'
        : 'O código para mostrar ao parceiro vai para o e-mail da empresa.',
      details: [...code, ...details],
    });
  }

  return (
    <ScreenContainer header="Trocar por benefícios" footer={<Button label={action} onPress={() => void acquire()} />}>
      <AmountHead amount={inReais(valor)} text="Valor do benefício" />
      <Details details={details} />
    </ScreenContainer>
  );
}
