import { Note } from '../pages/Note';
import { useMissingSavings } from './useSources';

/** Put this below the accounts of `useSources`, unless they are in a `SourceLine`. It says if savings accounts may be missing. */
export function SavingsNote() {
  const { note } = useMissingSavings();
  return note && <Note>{note}</Note>;
}
