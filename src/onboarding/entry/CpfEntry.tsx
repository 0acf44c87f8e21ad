import { useState } from 'react';
import type { Navigation } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { TextField } from '@/design-system/components/field/TextField';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { run } from '@/journeys/task/run';
import { clientOf, KovClientManager } from '../core/client';
import { OnboardingJobManager } from '../core/OnboardingJobManager';
import { startRequest } from './operations';

export default function CpfEntry({ navigation }: { navigation: Navigation }) {
  const [cpf, setCpf] = useState('');
  async function start() {
    const answer = await startRequest({
      numeroCpfPessoa: cpf.replace(/\D/g, ''),
      nomeCliente: 'Joana Reis',
      indicadorEstudante: 'N',
    });
    KovClientManager.begin({ variant: 'individual', initialRoute: 'Onboarding', ...clientOf(answer) });
    await OnboardingJobManager.navigateToNextScreen(navigation);
  }
  return (
    <ScreenContainer header={<NavbarHeader />} footer={<Button label="Continuar" width="auto" onPressFormBehavior="submit" />}>
      <ScreenForm onSubmit={() => run(start)}>
        <TextField name="cpf" label="CPF" required value={cpf} onChangeText={setCpf} />
      </ScreenForm>
    </ScreenContainer>
  );
}
