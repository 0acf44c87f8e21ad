import { useEffect, useRef } from 'react';
import type { FieldType } from '@/design-system/masks';
import { openValueSheet } from './value-sheet';

export interface KovModalInputProps {
  /** The owner has to open and close it. */
  inputModalVisible: boolean;
  inputLabel: string;
  inputType?: FieldType;
  buttonLabel?: string;
  /** Not used any more: the sheet is always directly above the keyboard. */
  removeOffset?: boolean;
  onEnterButton(text: string): void;
  onDismissModal(): void;
}

/** Asks for a single value in a sheet. The field is empty each time it opens. */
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
