import { type ReactNode, useState } from 'react';
import { KovNavigation } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { useAmountsEye } from '../../investments/shared/useAmountsEye';

interface Props {
  title: string;
  /** Adds the button for hiding amounts. */
  hasEye?: boolean;
  /** The button for the next step. Without `onPress`, it submits the form. */
  next?: { label: string; onPress?(): void; disabled?: boolean } | false;
  /** Stays visible above the button, for example a total. */
  aboveNext?: ReactNode;
  children: ReactNode;
}

export function PensionPage({ title, hasEye, next, aboveNext, children }: Props) {
  const eye = useAmountsEye();
  const [isFirst] = useState(() => KovNavigation.navigation?.getState().routes.length === 1);
  return (
    <ScreenContainer
      header={
        <NavbarHeader
          title={title}
          backLabel={isFirst ? 'Voltar para o menu principal' : undefined}
          rightIconButtons={hasEye ? eye : undefined}
        />
      }
      footer={
        next && (
          <>
            {aboveNext}
            <Button {...next} onPressFormBehavior={next.onPress ? undefined : 'submit'} />
          </>
        )
      }
    >
      {children}
    </ScreenContainer>
  );
}
