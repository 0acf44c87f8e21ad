/*
 * Tells the company how many points it lacks for a benefit. Here voucher is the price in points,
 * not a code: 1,500 points against a price of 4,000 gives 2,500. The caller must ensure that the
 * price is higher.
 */
import type { ScreenProps } from '@/core/navigation';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { writePoints } from '@/journeys/source';

export default function NoHavePoints({ navigation, route: { params } }: ScreenProps<{ pontos: number; voucher: number }>) {
  const { pontos, voucher } = params;
  const goBack = () => navigation.goBack();
  return (
    <ResultScreen
      kind="notice"
      title={`Faltam ${writePoints(voucher - pontos)}`}
      text="A empresa continua juntando pontos com o que entra na conta."
      details={[
        { label: 'A empresa tem', value: writePoints(pontos) },
        { label: 'O benefício custa', value: writePoints(voucher) },
      ]}
      next={{ label: 'Escolher outro' }}
      onClose={goBack}
    />
  );
}
