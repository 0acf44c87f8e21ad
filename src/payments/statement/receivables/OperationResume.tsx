/*
 * Shows one entry of the schedule, which the list passes as a route parameter, so nothing is
 * loaded here. The item is optional: if the screen is opened without one, a message asks the
 * customer to choose an entry.
 */
import type { ScreenProps } from '@/core/navigation';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Caption } from '@/design-system/components/text/Caption';
import { Title } from '@/design-system/components/text/Title';
import { Details } from '@/journeys/pages/Details';
import { Message } from '@/journeys/pages/Message';
import type { ScheduleItem } from './schedule';

/** Details of an entry in the schedule. */
export default function OperationResume({ route }: ScreenProps<{ item?: ScheduleItem }>) {
  const item = route.params.item;
  return (
    <ScreenContainer header="Resumo da operação">
      {item ? <Resume item={item} /> : <Message iconName="ui-calendar" title="Escolha um lançamento na agenda de recebíveis" />}
    </ScreenContainer>
  );
}

/**
 * The values are already formatted texts and are shown as they are. Details with an empty value
 * are dropped, such as the acquirer when the bank gives no name and `toItem` has put an empty
 * string.
 */
function Resume({ item }: { item: ScheduleItem }) {
  return (
    <>
      <Caption soft>{`Disponível em ${item.date}`}</Caption>
      <Title size="display">{item.valorDisponivel}</Title>
      <Details
        details={[
          { label: 'Total das vendas', value: item.valorTotal },
          { label: 'Valor utilizado', value: item.valorUtilizado },
          { label: 'Bandeira', value: item.bandeira },
          { label: 'Credenciadora', value: item.credenciadora },
          { label: 'CNPJ', value: item.cnpj },
        ].filter(({ value }) => value)}
      />
    </>
  );
}
