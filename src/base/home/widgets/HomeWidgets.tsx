import type { Navigation } from '@/core/navigation';
import { HomeWidget } from '@/journeys/widget';
import { binder } from './binder';
import { useArrangement } from './useArrangement';

interface Props {
  navigation: Navigation;
  /** How far down the customer has looked. */
  seenUntil: number;
  /** Gets the identifier of each widget whose first load has ended. */
  onDone(id: string): void;
}

/** The widgets of the account in use. */
export function HomeWidgets(props: Props) {
  return useArrangement().map(({ identifier }) => {
    const widget = binder[identifier];
    return widget && <HomeWidget key={identifier} widget={widget} {...props} />;
  });
}
