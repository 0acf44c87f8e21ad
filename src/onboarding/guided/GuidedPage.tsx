import type { ReactNode } from 'react';
import { KovBundleNavigation } from '@/core/bundles';
import type { Navigation } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import type { Values } from '@/design-system/form';
import { ask } from '@/journeys/asking/ask';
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
  /** Leave it out if nothing gets lost when the customer leaves. */
  exit?: ExitQuestion;
  headerTitle?: string;
  title: string;
  description?: string;
  /** The button's label. Pressing it submits the fields. Without a label, there is no button. */
  label?: string | false;
  critical?: boolean;
  onSubmit?(values: Values): unknown;
  /** Shown above the button. */
  note?: ReactNode;
  children?: ReactNode;
}

async function leave(question?: ExitQuestion) {
  if (!question || (await ask({ ...question, yes: 'QUERO SAIR', no: 'CONTINUAR' }))) KovBundleNavigation.closeBundle();
}

/** A page of a journey that has a bundle of its own. It shows or asks one thing, and has one button. */
export function GuidedPage(props: PageProps) {
  const { navigation, exit, headerTitle, title, description, label, critical, onSubmit, note, children } = props;
  const isFirst = () => navigation.getState().routes.length === 1;
  useBack(() => (isFirst() ? void leave(exit) : navigation.goBack()));
  return (
    <ScreenContainer
      header={<NavbarHeader title={headerTitle} showCloseButtonOnly={isFirst()} onClose={() => void leave(exit)} />}
      footer={
        label && (
          <>
            {note}
            <Button label={label} kind={critical ? 'critical' : undefined} debounceTime={500} onPressFormBehavior="submit" />
          </>
        )
      }
    >
      <Heading title={title} text={description} />
      <ScreenForm onSubmit={(values) => void onSubmit?.(values)}>{children}</ScreenForm>
    </ScreenContainer>
  );
}
