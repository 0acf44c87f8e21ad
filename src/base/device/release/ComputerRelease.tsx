/*
 * Shows a confirmation code from the bank above the steps for typing it in at a known computer,
 * and leaves the check of the release to ReleaseSteps.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAskedOnce } from '@/core/query';
import { Card } from '@/design-system/components/card/Card';
import { Caption } from '@/design-system/components/text/Caption';
import { Title } from '@/design-system/components/text/Title';
import { Loaded } from '@/journeys/pages/Loaded';
import { startComputerRelease } from '../operations';
import { ReleaseSteps } from './ReleaseSteps';

/**
 * The third step says "o código acima", so the code has to stay above the list.
 */
const steps = [
  'Entre na sua conta pelo computador que você já usa com o Kov.',
  'Abra “Segurança” e depois “Liberar celular”.',
  'Digite o código acima e confirme com sua senha.',
];

export default function ComputerRelease({ navigation }: ScreenProps) {
  // Another request would replace the code that the customer may be typing at the computer.
  const query = useAskedOnce(startComputerRelease);
  return (
    <ReleaseSteps navigation={navigation} title="Libere este celular pelo computador" steps={steps}>
      <Loaded query={query} what="o código">
        {({ codigoConfirmacao }) => (
          <Card>
            <Caption>Código</Caption>
            <Title size="display">{codigoConfirmacao}</Title>
          </Card>
        )}
      </Loaded>
    </ReleaseSteps>
  );
}
