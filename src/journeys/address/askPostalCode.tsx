import { openBottomSheet } from '@/design-system/components/overlay/openBottomSheet';
import type { ChoiceList } from '../dependent-choices/useDependentChoices';
import { withoutLoader } from '../task/run';
import type { FoundAddress } from './operations';
import { PostalCodeSearch } from './PostalCodeSearch';

/** Helps the customer to find a postal code. Returns undefined if the sheet is closed without a choice. */
export const askPostalCode = (lists?: ChoiceList[]) =>
  withoutLoader(
    () =>
      new Promise<FoundAddress | undefined>((resolve) => {
        let chosen: FoundAddress | undefined;
        const close = openBottomSheet({
          title: 'Buscar CEP',
          onDismiss: () => resolve(chosen),
          children: (
            <PostalCodeSearch
              lists={lists}
              onChoose={(found) => {
                chosen = found;
                close();
              }}
            />
          ),
        });
      }),
  );
