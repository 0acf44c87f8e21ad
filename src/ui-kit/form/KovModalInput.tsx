import { useEffect, useRef } from 'react';
import type { FieldType } from '@/design-system/masks';
import { openValueSheet } from './value-sheet';

export interface KovModalInputProps {
  /** The owner opens and closes it. */
  inputModalVisible: boolean;
  inputLabel: string;
  inputType?: FieldType;
  buttonLabel?: string;
  /** The sheet always stands right on the keyboard, so there is no offset to leave out. */
  removeOffset?: boolean;
  onEnterButton(text: string): void;
  onDismissModal(): void;
}

/** Asks for one value over the screen. Each opening starts empty. */
export function KovModalInput(props: KovModalInputProps) {
  const { inputModalVisible } = props;
  const latest = useRef(props);
  latest.current = props;

  useEffect(() => {
    if (!inputModalVisible) return;
    const { inputLabel, inputType = 'password6', buttonLabel } = latest.current;
    let isClosedByOwner = false;
    const close = openValueSheet({
      label: inputLabel,
      type: inputType,
      buttonLabel,
      onValue: (text) => latest.current.onEnterButton(text),
      onClosed: () => !isClosedByOwner && latest.current.onDismissModal(),
    });
    return () => {
      isClosedByOwner = true;
      close();
    };
  }, [inputModalVisible]);
  return null;
}
