import type { Navigation } from '@/core/navigation';
import { ask } from '@/journeys/asking/ask';
import { useBack } from '@/journeys/flow/useBack';
import { KovNavigationHeader } from '@/ui-kit/header/KovNavigationHeader';
import { ExitModalButton } from '../exit-buttons';

interface Props {
  title: string;
  /** Whether there are unsaved changes. */
  isChanged: boolean;
  navigation: Navigation;
}

const leaving = {
  title: 'Sair sem salvar?',
  text: 'Tudo fica como estava antes.',
  yes: 'Sair sem salvar',
  no: 'Continuar aqui',
};

/** Header for screens on which items are sorted. Leaving with unsaved changes has to be confirmed. */
export function ArrangeHeader({ title, isChanged, navigation }: Props) {
  async function leave() {
    if (!isChanged || (await ask(leaving))) navigation.goBack();
  }
  useBack(leave);
  return <KovNavigationHeader title={title} leftButtons={ExitModalButton(leave)} />;
}
