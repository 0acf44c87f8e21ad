/*
 * Shows a phone's plan and leads on to changing it, choosing its messages, cancelling it or adding
 * another phone. The phone comes from the route at first and then lives in state, because an event
 * can switch the page to a different one. Screens further on publish such events through
 * announceChange, and the plan shown here follows.
 */
import { useEffect, useState } from 'react';
import { EventBus, LIRRA_CONSTANTS } from '@/core/events';
import type { ScreenProps } from '@/core/navigation';
import { bankChanged, useAnswer } from '@/core/query';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { NotLoaded } from '@/journeys/pages/NotLoaded';
import { OtherPhone } from './OtherPhone';
import type { Phone, PhoneNumber, PhonePlan } from './operations';
import { PlanPage } from './PlanPage';
import { writePhone } from './phone';
import { isServiceSelected, loadPhonePlan } from './phone-plan';

/** A phone's plan, and the messages that it receives. */
export default function PersonalizeNotifications({ navigation, route }: ScreenProps<{ params: Phone }>) {
  const [phone, setPhone] = useState(route.params.params);
  const { data, error, refetch } = useAnswer(loadPhonePlan, phone);
  // A plan can be changed or cancelled even if the bank can't say which one it is.
  const plan: Partial<PhonePlan> | undefined = error ? {} : data;

  // Subscribing once is enough: reload reads no props or state directly, and setPhone's updater
  // receives the current phone.
  useEffect(() => {
    // The event is also published without a phone, if the customer's other messages have changed.
    function reload({ DDD, number }: Partial<PhoneNumber> = {}) {
      // An event without a complete phone changes nothing here.
      if (!DDD || !number) return;
      // For the same phone the former object is kept, so optional fields such as
      // codigoOperadorTelefonia survive and React sees no new state. A different phone arrives
      // with just its DDD and number.
      setPhone((former) => (former.DDD === DDD && former.number === number ? former : { DDD, number }));
      // Needed even if the phone is the same, because its plan or messages may have changed.
      bankChanged();
    }
    const topics = [LIRRA_CONSTANTS.UPDATE_NOTIFICATIONS_CENTRAL_PHONE_NUMBER, LIRRA_CONSTANTS.UPDATE_NOTIFICATIONS_CENTRAL];
    const stops = topics.map((topic) => EventBus.subscribe(topic, reload, reload));
    // Without this, a closed page would keep reacting to events.
    return () => {
      for (const stop of stops) stop();
    };
  }, []);

  // Loaded gets no error, so after a failure the page still appears, with an empty plan: a note
  // says that the plan is missing, the row reads "Seu plano", and the count is left out. With 3 of
  // 8 services selected, the count reads "3 de 8 avisos ligados".
  return (
    <PlanPage title={writePhone(phone)}>
      <Loaded query={{ data: plan, error: null, refetch }}>
        {({ nomePlano, listaServico = [] }) => (
          <>
            {!nomePlano && <NotLoaded what="o plano deste telefone" />}
            <CardRows title="Plano">
              <NavigationLine
                label={nomePlano ?? 'Seu plano'}
                description="Trocar de plano"
                prefixIconProps={{ name: 'ui-notification' }}
                onPress={() =>
                  navigation.navigate('ChangePlans', {
                    telephone: phone,
                    notificationPlanName: nomePlano,
                    screen: 'PersonalizeNotifications',
                  })
                }
              />
            </CardRows>
            <CardRows title="Avisos">
              <NavigationLine
                label="O que você recebe"
                description={
                  listaServico.length > 0
                    ? `${listaServico.filter(isServiceSelected).length} de ${listaServico.length} avisos ligados`
                    : undefined
                }
                onPress={() => navigation.navigate('PersonalizeServices', { phone, screen: 'PersonalizeNotifications' })}
              />
              <NavigationLine
                label="Cancelar plano"
                onPress={() => navigation.navigate('CancelPlan', { phone, notificationPlanName: nomePlano })}
              />
            </CardRows>
            <OtherPhone navigation={navigation} />
          </>
        )}
      </Loaded>
    </PlanPage>
  );
}
