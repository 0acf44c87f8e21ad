import type { Navigation } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import type { KeyRecord } from '../operations';
import { KeyCards } from './KeyCards';
import { createExcludedSections } from './sections';

interface Props {
  navigation: Navigation;
  route: { params: { data: KeyRecord[] } };
}

export default function DictExcludedKeys({ navigation, route: { params } }: Props) {
  return (
    <ScreenContainer
      header={<NavbarHeader title="Chaves excluídas" />}
      scrollable={false}
      withoutHorizontalPadding
      withoutVerticalPadding
    >
      <KeyCards sections={createExcludedSections(params.data)} navigation={navigation} />
    </ScreenContainer>
  );
}
