import { useAnswer } from '@/core/query';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { Loaded } from '@/journeys/pages/Loaded';
import { ProfitabilityPeriodView } from './ProfitabilityPeriodView';
import { loadProductYield } from './profitability';

interface Props {
  /** The label of the product's line in the chart. */
  name: string;
  product: number;
  modality: number;
  subModality?: string;
}

/** A section of a product's screen. It loads separately, and can be reloaded separately. */
export function ProductYield({ name, product, modality, subModality }: Props) {
  const query = useAnswer(loadProductYield, {
    codigoProduto: product,
    codigoModalidade: modality,
    textoSubModalidade: subModality ?? '',
  });
  return (
    <>
      <SectionHeading>Rentabilidade</SectionHeading>
      <Loaded shape="chart" query={query} isPart>
        {(profitability) => <ProfitabilityPeriodView name={name} profitability={profitability} />}
      </Loaded>
    </>
  );
}
