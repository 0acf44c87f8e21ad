/*
 * Lets the customer pick the bank that holds the loan now. The banks come from the portability
 * start answer, and the chosen one goes into the draft as a whole object, because later steps read
 * both its code and its name.
 */
import { useAnswer } from '@/core/query';
import type { FlowProps } from '@/journeys/flow/flow';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { Loaded } from '@/journeys/pages/Loaded';
import { BankList } from '../BankList';
import { usePorting } from '../flow';
import { getPortabilityStart } from '../operations';

export default function PortabilityChooseBank(props: FlowProps) {
  const { next, page } = usePorting(props);
  return (
    <ListScreen header={page.heading}>
      <Loaded query={useAnswer(getPortabilityStart)}>
        {({ listaInstituicao }) => (
          <BankList title="Em qual banco está o empréstimo?" banks={listaInstituicao} onChoose={(bank) => void next({ bank })} />
        )}
      </Loaded>
    </ListScreen>
  );
}
