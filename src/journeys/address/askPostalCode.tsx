import { inSheet } from '../asking/inSheet';
import type { ChoiceList } from '../dependent-choices/useDependentChoices';
import type { FoundAddress } from './operations';
import { PostalCodeSearch } from './PostalCodeSearch';

/** Helps the customer to find a postal code. Returns undefined if the sheet is closed without a choice. */
export const askPostalCode = (lists?: ChoiceList[]) =>
  inSheet<FoundAddress>({ title: 'Buscar CEP' }, (answer) => <PostalCodeSearch lists={lists} onChoose={answer} />);
