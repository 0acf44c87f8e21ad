import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { closeBottomSheet, openBottomSheet } from '@/design-system/components/overlay/openBottomSheet';
import { Button } from '@/design-system/components/press/Button';

interface Service {
  id: string;
  name?: string;
  description?: string;
  /** How often it can be used per year. */
  value?: number;
}

export const showUsesPerYear = ({ id, name = '', description = '', value = 0 }: Service) =>
  openBottomSheet({
    bottomSheetId: id,
    title: name,
    paragraph: description,
    children: <SimpleLine label="Acionamentos disponíveis por ano" value={String(value)} />,
    buttonGroupProps: { children: <Button label="OK" onPress={() => closeBottomSheet(id)} /> },
  });
