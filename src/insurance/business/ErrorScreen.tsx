/*
 * Shows the title and error text from the route's parameters, with a single button that leads
 * back.
 */
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import type { FlowProps } from '@/journeys/flow/flow';
import { Message } from '@/journeys/pages/Message';

interface Props extends FlowProps {
  route: FlowProps['route'] & { params: { title: string; error: string } };
}

/** Explains an error, on top of the step where it happened. */
export default function ErrorScreen({ navigation, route }: Props) {
  const { title, error } = route.params;
  // Going back doesn't repeat the failed call. The customer does that by confirming again in the
  // step underneath.
  const action = { label: 'Voltar e tentar de novo', onPress: () => navigation.goBack() };
  return (
    <ScreenContainer header={title}>
      <Message iconName="ui-warning" title="Não foi possível continuar" text={error} action={action} />
    </ScreenContainer>
  );
}
