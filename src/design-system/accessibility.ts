import { throwWarning } from './log';
import { focusOn } from './overlay/focus';

/** Puts the screen reader on an element, given itself or by its reference. What fails is reported in the component's name. */
export function setFocusToAccessibility(component: string, ref: any) {
  try {
    const element = ref && 'current' in ref ? ref.current : ref;
    if (!element) throw new Error('The element is not drawn');
    focusOn(element);
  } catch (error) {
    throwWarning({
      origin: component,
      description: 'Erro ao tentar atribuir foco de acessibilidade para o componente.',
      error,
    });
  }
}

/** A number as a screen reader is to say it: 4.5 is "4,5". */
export const getReadableNumberAccessibilityLabel = (number: number) => String(number).replace('.', ',');
