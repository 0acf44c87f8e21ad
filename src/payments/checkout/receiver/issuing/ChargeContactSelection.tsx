import type { FlowProps } from '@/journeys/flow/flow';
import { ContactList } from '../contacts/ContactList';
import { useIssuing } from './flow';
import { afterDiscounts } from './tracking';

export default function ChargeContactSelection(props: FlowProps) {
  const { draft, goTo } = useIssuing(props);
  return (
    <ContactList
      navigation={props.navigation}
      title="Quem vai pagar?"
      tracking={afterDiscounts(draft)}
      onChoose={(payerId) => goTo('ChargeContactDetail', { payerId })}
    />
  );
}
