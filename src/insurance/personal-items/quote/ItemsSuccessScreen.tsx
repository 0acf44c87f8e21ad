/*
 * Shows the shared served result with its tab fixed, so callers can't choose another.
 */
import type { ComponentProps } from 'react';
import { ServedResult } from '../../quote/served/ServedResult';

const ItemsSuccessScreen = (props: Omit<ComponentProps<typeof ServedResult>, 'tab'>) => (
  <ServedResult {...props} tab="itensPessoais" />
);
export default ItemsSuccessScreen;
