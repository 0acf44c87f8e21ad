/*
 * Shows the shared result of served quotes, with its tab fixed to `acidentesPessoais`.
 */
import type { ComponentProps } from 'react';
import { ServedResult } from '../quote/served/ServedResult';

const AccidentHiredScreen = (props: Omit<ComponentProps<typeof ServedResult>, 'tab'>) => (
  <ServedResult {...props} tab="acidentesPessoais" />
);
export default AccidentHiredScreen;
