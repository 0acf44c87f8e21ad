/*
 * Shows a switch for each message of a phone's plan and saves the whole selection at once. The
 * bank's answer gives the starting positions, the customer's changes are laid over it, and isOn
 * combines the two for display and for saving. After a save, the page is left in the same way as
 * with the back button.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { Switch } from '@/design-system/components/choice/Switch';
import { Button } from '@/design-system/components/press/Button';
import { useBack } from '@/journeys/flow/useBack';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { run } from '@/journeys/task/run';
import { announceChange, backFromServices, type Origin } from './back';
import { type Phone, type Service, saveServices } from './operations';
import { PlanPage } from './PlanPage';
import { writePhone } from './phone';
import { isServiceSelected, loadPhonePlan } from './phone-plan';

/** Selects the bank's messages that this phone receives. */
export default function PersonalizeServices({ navigation, route }: ScreenProps<{ phone: Phone; screen?: Origin }>) {
  const { phone, screen } = route.params;
  const query = useAnswer(loadPhonePlan, phone);
  // Holds only the switches that the customer has touched, by codigoServico.
  const [changed, setChanged] = useState<Record<number, boolean>>({});
  const leave = () => backFromServices(screen, phone, navigation);
  useBack(leave);
  // With "??", a switch turned off counts: false wins over a service that the bank reports as
  // selected.
  const isOn = (service: Service) => changed[service.codigoServico] ?? isServiceSelected(service);

  async function save(services: Service[]) {
    // The request carries all codes that are on, not the differences. If 1 and 2 were selected,
    // and the customer turns 2 off and 3 on, it sends 1 and 3.
    const codigosServico = services.filter(isOn).map(({ codigoServico }) => codigoServico);
    const { DDD, number } = phone;
    // The answer to saveServices may be empty, so true marks that the save has finished.
    const isSaved = await run(async () => {
      await saveServices({ DDD, number, codigosServico });
      return true;
    });
    if (!isSaved) return;
    // Must be done here, because backFromServices doesn't announce anything for a customer who
    // came from PersonalizeNotifications.
    announceChange(phone);
    leave();
  }

  // Empty until the services have arrived, which also keeps the save button hidden.
  const services = query.data?.listaServico ?? [];
  return (
    <PlanPage
      title="O que você quer receber?"
      text={`No telefone ${writePhone(phone)}`}
      footer={services.length > 0 && <Button label="Salvar avisos" onPress={() => void save(services)} />}
    >
      <Loaded query={query}>
        {() => (
          <CardRows empty={{ title: 'Nenhum aviso para escolher agora' }}>
            {services.map((service) => (
              <Switch
                key={service.codigoServico}
                label={service.nomeServico}
                value={isOn(service)}
                onValueChange={(on) => setChanged((former) => ({ ...former, [service.codigoServico]: on }))}
              />
            ))}
          </CardRows>
        )}
      </Loaded>
    </PlanPage>
  );
}
