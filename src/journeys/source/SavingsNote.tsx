import { Note } from '../pages/Note';
import { LACKS_SAVINGS, useLacksSavings } from './useSources';

/** Put this below the accounts of `useSources`, unless they are in a `SourceLine`. It says if savings accounts may be missing. */
export const SavingsNote = () => useLacksSavings() === 'failed' && <Note>{LACKS_SAVINGS}</Note>;
