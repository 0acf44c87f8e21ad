/*
 * Offers the categories in a bottom sheet, with the entry for all stores first. The click is
 * tracked at once, then run carries out the request and opens the sheet. A flag shared by the
 * lines and the sheet's dismissal tells a choice from a sheet closed without one.
 */
import { Fragment } from 'react';
import { track } from '@/core/analytics';
import type { Navigation } from '@/core/navigation';
import { Divider } from '@/design-system/components/line/Divider';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { openBottomSheet } from '@/design-system/components/overlay/openBottomSheet';
import { openEntry } from '@/journeys/entries';
import { run } from '@/journeys/task/run';
import { allStores, categoryEntry } from './cards';
import { affiliatesEvent } from './events';
import { ListarCategorias } from './operations';

/** Shows all categories in a sheet, which closes when the customer chooses one. */
export function openCategories(navigation: Navigation) {
  track(affiliatesEvent('VIEW_ALL_CATEGORIES_BUTTON_EVENT'));
  return run(async () => {
    // If this request fails, the function stops here and no sheet is opened.
    const categories = await ListarCategorias();
    let isChosen = false;
    const close = openBottomSheet({
      title: 'Categorias',
      onDismiss: () => {
        if (!isChosen) track(affiliatesEvent('HIDE_ALL_CATEGORIES_BUTTON_EVENT'));
      },
      children: [allStores, ...categories.map(categoryEntry('VIEW_CATEGORY_EVENT'))].map((entry, index) => (
        <Fragment key={entry.id}>
          {index > 0 && <Divider />}
          <NavigationLine
            label={entry.label}
            prefixIconProps={{ name: entry.iconName ?? '' }}
            onPress={() => {
              // Set before close(), so that a dismissal caused by closing the sheet already finds
              // it true and isn't tracked as leaving without a choice.
              isChosen = true;
              close();
              openEntry(entry, navigation);
            }}
          />
        </Fragment>
      )),
    });
  });
}
