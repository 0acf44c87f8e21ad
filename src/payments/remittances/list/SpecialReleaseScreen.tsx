import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import type { Navigation } from '@/core/navigation';
import { queryClient } from '@/core/query';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { defineMark } from '@/journeys/task/mark';
import { isQualified, NOT_QUALIFIED } from '../record/queries';
import { BatchesToRelease } from './BatchesToRelease';

const tutorial = defineMark('remittances', 'tutorial', 'seen');

/** The batches of the company's remittances, for a company that may release them. */
export default function SpecialReleaseScreen({ navigation }: { navigation: Navigation }) {
  const qualified = useQuery({ queryKey: ['remittances/qualified'], queryFn: isQualified }, queryClient);
  useEffect(() => {
    if (qualified.data) void tutorial.once(() => navigation.navigate('RemittanceTutorial'));
  }, [qualified.data, navigation]);

  const header = <NavbarHeader title="Liberar remessa" />;
  if (qualified.data) return <BatchesToRelease navigation={navigation} header={header} />;
  return (
    <ScreenContainer header={header}>
      <Loaded query={qualified}>
        {() => <Message iconName="ui-lock" title={NOT_QUALIFIED} text="Fale com sua agência para habilitar a liberação." />}
      </Loaded>
    </ScreenContainer>
  );
}
