import { useNewerLook } from '../theme/usePalette';
import type { FieldProps } from './field-props';

interface Place extends Pick<FieldProps, 'first'> {
  placeholder?: string;
  numberOfLines?: number;
  resetMargins?: boolean;
  is35style?: boolean;
}

/** Distance between a form's elements and the edge of the screen. */
export const useFormSide = (is35style?: boolean) => (useNewerLook(is35style) ? 16 : 20);

/** Margins of a classic field. */
export function useFieldMargins({ first, placeholder, numberOfLines = 1, resetMargins, is35style }: Place) {
  const side = useFormSide(is35style);
  return {
    marginTop: first || resetMargins ? 0 : placeholder ? 15 : 20,
    marginHorizontal: resetMargins ? 0 : side,
    paddingBottom: numberOfLines === 1 ? 3.5 : 16,
  };
}
