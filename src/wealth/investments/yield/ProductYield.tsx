import { useQuery } from '@tanstack/react-query';
import { queryClient } from '@/core/query';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { Loaded } from '@/journeys/pages/Loaded';
import { ProfitabilityPeriodView } from './ProfitabilityPeriodView';
import { productYieldQuery } from './profitability';

interface Props {
  /** Of its line in the chart. */
  name: string;
  product: number;
  modality: number;
  subModality?: string;
}

/** A section of a product's screen. It fails and is tried again by itself. */
export function ProductYield({ name, product, modality, subModality }: Props) {
  const query = useQuery(productYieldQuery(product, modality, subModality), queryClient);
  return (
    <>
      <SectionHeading>Rentabilidade</SectionHeading>
      <Loaded query={query} shapes={1}>
        {(profitability) => <ProfitabilityPeriodView name={name} profitability={profitability} />}
      </Loaded>
    </>
  );
}
