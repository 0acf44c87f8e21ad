import type { ScreenProps } from '@/core/navigation';
import { CaptchaRefused } from '@/journeys/task/captcha';
import { alertError, run } from '@/journeys/task/run';
import { useFirstScreen } from '../../core/client';
import { ContaDigitalPJEventConstants, sendContaDigitalPJEvents } from '../../core/events';
import { leaveOpening } from '../../core/leave';
import { Tips } from '../../guided/Tips';
import { CompanyForm } from './CompanyForm';
import { enterCompany } from './enterCompany';
import type { Company } from './operations';

const PILOT_TIPS = [
  { label: 'Seu celular já sai liberado', icon: 'unlocked-device' },
  { label: 'Você escolhe o pacote de serviços', icon: 'box-handle' },
];

export default function CompanyEntryScreen({ navigation, route }: ScreenProps) {
  const isPilot = route.name === 'OnboardingPJPiloto';
  const begin = useFirstScreen(route.name);

  const tell = (error: Error) =>
    alertError(error, { leave: error instanceof CaptchaRefused ? () => leaveOpening(navigation) : undefined });

  function submit(company: Company) {
    sendContaDigitalPJEvents(ContaDigitalPJEventConstants.PJ_BTN_REGISTRO_CNPJ_CPF);
    begin({ variant: 'company', isPilot, ...company });
    return run(() => enterCompany(company, navigation), tell);
  }

  return (
    <CompanyForm title="Qual é a sua empresa?" text="Se você já começou um pedido, continuamos de onde parou." onSubmit={submit}>
      {isPilot && <Tips items={PILOT_TIPS} />}
    </CompanyForm>
  );
}
