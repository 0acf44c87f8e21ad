import type { ReactNode } from 'react';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { isForCash, kindName } from '../charge';
import type { PixRequestParams } from './draft';

interface Props {
  draft: PixRequestParams;
  /** Shown as an information button in the header. */
  onHelp?(): void;
  /** Set it to false while the form isn't there yet. */
  canGoOn?: boolean;
  children: ReactNode;
}

function titleOf(draft: PixRequestParams) {
  if (isForCash(draft)) return kindName(draft);
  return draft.originalTransaction ? 'Alterar cobrança' : 'Cobrar';
}

/** The frame for all steps with a form. Its button submits that form. */
export function ChargeStep({ draft, onHelp, canGoOn = true, children }: Props) {
  const help = onHelp && { iconProps: { name: 'interface-information' }, accessibilityLabel: 'Saiba mais', onPress: onHelp };
  return (
    <ScreenContainer
      header={<NavbarHeader title={titleOf(draft)} rightIconButtons={[help]} />}
      footer={canGoOn && <Button label="AVANÇAR" onPressFormBehavior="submit" />}
    >
      {children}
    </ScreenContainer>
  );
}
