/*
 * Shows a record's outcome on a result screen; closing pops to the first screen unless `onClose`
 * is given.
 */
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { fromRecord } from './fromRecord';
import type { Feedback } from './records';

export default fromRecord<Feedback>(({ navigation, titleHeader, onClose = () => navigation.popToTop(), ...result }) => (
  <ResultScreen heading={titleHeader} onClose={onClose} {...result} />
));
