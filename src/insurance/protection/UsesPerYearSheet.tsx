/*
 * Shows in a bottom sheet how often a service can be used per year, with a button that closes it.
 */
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { openBottomSheet } from '@/design-system/components/overlay/openBottomSheet';
import { Button } from '@/design-system/components/press/Button';

interface Service {
  name?: string;
  description?: string;
  /** How often it can be used per year. */
  value?: number;
}

/**
 * A missing value is shown as "0", not "undefined". close is read on the press, after it has been
 * assigned.
 */
export const showUsesPerYear = ({ name = '', description = '', value = 0 }: Service) => {
  const close = openBottomSheet({
    title: name,
    paragraph: description,
    children: <SimpleLine label="Acionamentos disponíveis por ano" value={String(value)} />,
    buttonGroupProps: { children: <Button label="OK" onPress={() => close()} /> },
  });
};
