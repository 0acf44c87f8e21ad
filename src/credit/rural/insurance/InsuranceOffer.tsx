import { inReais } from '@/core/text';
import { Switch } from '@/design-system/components/choice/Switch';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details } from '@/journeys/pages/Details';
import { coveragesOf } from './coverages';
import type { Insurance } from './operations';

interface Props {
  insurance: Insurance;
  isIncluded: boolean;
  /** Adds the insurance, or removes it. */
  onTurn(): void;
}

/** What an insurance covers and costs, and whether it is part of the proposal. */
export const InsuranceOffer = ({ insurance, isIncluded, onTurn }: Props) => (
  <>
    <Details title={insurance.nomeSeguro} details={coveragesOf(insurance)} />
    <CardRows>
      <Switch
        label="Incluir na proposta"
        description={`${inReais(insurance.valorPremio)} pela vigência do financiamento`}
        value={isIncluded}
        onValueChange={onTurn}
      />
    </CardRows>
  </>
);
