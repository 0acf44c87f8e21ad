/*
 * Lets the applicant go on only after confirming statements about themselves. Submitting the form
 * checks the chosen ids with allHold, and a valid form replaces this screen with OnboardingLgpd,
 * handing on the product code that came with the route.
 */
import type { ScreenProps } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { CheckboxGroup } from '@/design-system/components/choice/CheckboxGroup';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { Heading } from '../core/Heading';

const STATEMENTS = [
  { id: 'age', label: 'Tenho 18 anos ou mais' },
  { id: 'residence', label: 'Moro no Brasil' },
  { id: 'own', label: 'A conta é para mim, e não para outra pessoa' },
];

/**
 * A set holds each id once, so comparing sizes is enough: with two boxes ticked, 2 differs from 3
 * and the message is returned, while undefined means valid. A statement added to the list becomes
 * required by itself, but the message names the number three and must change with it.
 */
const allHold = (chosen: Set<string>) =>
  chosen.size === STATEMENTS.length ? undefined : 'Esta conta é só para quem pode confirmar as três declarações.';

export default function InitialStatements({ navigation, route }: ScreenProps<{ productSelected?: number }>) {
  return (
    <ScreenContainer header={<NavbarHeader />} footer={<Button label="Continuar" onPressFormBehavior="submit" />}>
      <Heading title="Antes de começar" text="Confirme o que vale para você." />
      <ScreenForm onSubmit={() => navigation.replace('OnboardingLgpd', { productCode: route.params.productSelected })}>
        <CheckboxGroup name="statements" inlineValidation={false} options={STATEMENTS} customValidation={allHold} />
      </ScreenForm>
    </ScreenContainer>
  );
}
