import type { ReactNode } from 'react';
import { View } from 'react-native';
import { KovBundleNavigation } from '@/core/bundles';
import type { Navigation } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import type { Values } from '@/design-system/form';
import { askInSheet } from '@/journeys/asking/askInSheet';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { useBack } from '@/journeys/flow/useBack';
import { Heading } from '../core/Heading';

interface ExitQuestion {
  title: string;
  text: string;
}

export const PROGRESS_IS_KEPT: ExitQuestion = {
  title: 'Deseja sair antes de concluirmos?',
  text: 'Tudo bem. Você poderá retornar de onde parou.',
};

export const PROGRESS_IS_LOST: ExitQuestion = {
  title: 'Tem certeza que deseja sair?',
  text: 'Ao sair, nenhuma informação será gravada e você terá que começar de novo.',
};

export interface PageProps {
  navigation: Navigation;
  /** Absent where leaving loses nothing. */
  exit?: ExitQuestion;
  headerTitle?: string;
  title: string;
  description?: string;
  /** Of the one button, which submits the page's fields. Without it there is none. */
  label?: string | false;
  critical?: boolean;
  onSubmit?(values: Values): unknown;
  /** Stands above the button. */
  note?: ReactNode;
  children?: ReactNode;
}

async function leave(question?: ExitQuestion) {
  const buttons = { yes: 'QUERO SAIR', no: 'CONTINUAR', ids: { yes: 'exitOnboarding', no: 'keepOnboarding' } };
  if (!question || (await askInSheet({ id: 'exit journey', ...question, ...buttons }))) KovBundleNavigation.closeBundle();
}

/** A page of a journey that has a bundle to itself: one thing is said or asked, and one button goes on. */
export function GuidedPage(props: PageProps) {
  const { navigation, exit, headerTitle, title, description, label, critical, onSubmit, note, children } = props;
  const isFirst = () => navigation.getState().routes.length === 1;
  useBack(navigation, () => (isFirst() ? void leave(exit) : navigation.goBack()));
  return (
    <ScreenContainer
      header={<NavbarHeader title={headerTitle} showCloseButtonOnly={isFirst()} onClose={() => void leave(exit)} />}
      footer={
        label && (
          <View style={{ gap: 12 }}>
            {note}
            <Button
              label={label}
              kind={critical ? 'critical' : undefined}
              width="auto"
              debounceTime={500}
              onPressFormBehavior="submit"
            />
          </View>
        )
      }
    >
      <Heading title={title} text={description} />
      <ScreenForm onSubmit={(values) => void onSubmit?.(values)}>{children}</ScreenForm>
    </ScreenContainer>
  );
}
