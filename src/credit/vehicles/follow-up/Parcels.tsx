/*
 * Lists the instalments of a proposal with their due dates and values. One query feeds both the
 * introduction and the list, and an empty list gets a title of its own.
 */
import { withSlashes } from '@/core/date';
import { useAnswer } from '@/core/query';
import { inReais } from '@/core/text';
import { Details } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { CreditPage } from '../../shared/CreditPage';
import { getListParcels } from '../operations';
import type { ProposalProps } from './proposal';

export default function Parcels({ route }: ProposalProps) {
  const { proposalNumber } = route.params;
  const query = useAnswer(getListParcels, { proposalNumber });
  // The sentence about the first due date is left out until there is data, as it lies outside
  // `Loaded`.
  return (
    <CreditPage heading="Parcelas" text={query.data && `A primeira vence em ${withSlashes(query.data.deadLineDate)}.`}>
      <Loaded query={query} listIn={({ listParcels }) => listParcels} empty={{ title: 'Ainda não há parcelas' }}>
        {(_, parcels) => (
          <Details
            details={parcels.map(({ number, dueDate, value }) => ({
              label: `${number}ª · ${withSlashes(dueDate)}`,
              value: inReais(value),
            }))}
          />
        )}
      </Loaded>
    </CreditPage>
  );
}
