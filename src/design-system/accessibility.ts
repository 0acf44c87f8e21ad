import { useEffect, useRef } from 'react';
import { AccessibilityInfo, Platform } from 'react-native';
import { throwWarning } from './log';
import { focusOn } from './overlay/focus';

/** Moves the screen reader to an element or ref. If that fails, it is logged under the component's name. */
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

/** Written as a Brazilian screen reader reads it: 4.5 becomes "4,5". */
export const getReadableNumberAccessibilityLabel = (number: number) => String(number).replace('.', ',');

/**
 * For a message that appears by itself, such as a toast. Put the result on its element. Browsers read this role aloud, but phones
 * ignore it and only say the text that they are given.
 */
export function useAlert(text?: string) {
  useEffect(() => {
    if (text && Platform.OS !== 'web') AccessibilityInfo.announceForAccessibility(text);
  }, [text]);
  return { accessibilityRole: 'alert' } as const;
}

/**
 * For a text that changes while the customer is on the screen. Put the result on its element. Browsers and Android read changes
 * aloud, but iPhones only say the text that they are given.
 */
export function useLiveRegion(text?: string) {
  const former = useRef(text);
  useEffect(() => {
    if (Platform.OS === 'ios' && text && text !== former.current) AccessibilityInfo.announceForAccessibility(text);
    former.current = text;
  }, [text]);
  return { accessibilityLiveRegion: 'polite' } as const;
}
