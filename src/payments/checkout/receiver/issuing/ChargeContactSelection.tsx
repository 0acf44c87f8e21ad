/*
 * Lets the customer choose who pays. Only the contact's id is passed on, and ChargeContactDetail
 * loads the contact from it.
 */
import { ContactList } from '../contacts/ContactList';
import { type IssuingProps, useIssuing } from './flow';
import { afterDiscounts } from './tracking';

export default function ChargeContactSelection(props: IssuingProps) {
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
