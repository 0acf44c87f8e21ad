import { useEffect } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { EntryList } from '@/journeys/entries';
import { Heading } from '../core/Heading';
import { kinds } from './kinds';

export default function NewAccountChooseType({ navigation }: ScreenProps) {
  // All options lead to this form, so load its code early.
  useEffect(() => void import('./CpfEntry').catch(() => {}), []);
  return (
    <ScreenContainer header={<NavbarHeader />}>
      <Heading title="Qual conta você quer abrir?" text="Se você já começou um pedido, escolha a mesma opção para continuar." />
      <EntryList entries={kinds} navigation={navigation} />
    </ScreenContainer>
  );
}
