/*
 * Lets the customer choose the day on which the financial month starts. The current day is loaded
 * through a query, and the picker appears once it is there. A new day is stored first; only then
 * are the cached answer changed and the rest of the application told.
 */
import { useRef } from 'react';
import { View } from 'react-native';
import { EventBus, LIRRA_CONSTANTS } from '@/core/events';
import { changeAnswer, useAnswer } from '@/core/query';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { getFinancialDay, isDayKeptByBank, updateFinancialInitialDate } from '@/journeys/balances';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { run } from '@/journeys/task/run';
import { KovPicker, type KovPickerHandle } from '@/ui-kit/form/KovPicker';

/** The first 28 days, which exist in every month. A later day may have been chosen elsewhere, and then it is offered too. */
const daysWith = (chosen: number) =>
  [...Array.from({ length: 28 }, (_, index) => index + 1), ...(chosen > 28 ? [chosen] : [])].map((value) => ({
    value,
    label: String(value),
  }));

/**
 * With a current day of 5 the picker offers 1 to 28, and with 31 it offers 1 to 28 and then 31, so
 * the selected value is always among the items.
 */
export function FinancialPeriod() {
  const query = useAnswer(getFinancialDay, 1);
  const picker = useRef<KovPickerHandle>(null);

  async function changeUserDate(day: number) {
    const isStored = await run(
      () => updateFinancialInitialDate(day).then(() => true),
      // If the bank refuses, the previous day simply appears again.
      isDayKeptByBank() ? () => {} : { text: 'Não foi possível alterar a data de referência' },
    );
    // The picker already shows the new day by now. The query still holds the old one, so drawing
    // again would pass the same selectedValue, and the picker has to be set back through its
    // handle.
    if (!isStored) return picker.current?.setPickerValue(query.data ?? 1);
    // The function and the argument 1 have to match those given to useAnswer above, or another
    // answer would be changed. This comes before the event, so that listeners who read the day
    // again find the new one.
    changeAnswer(getFinancialDay, 1, () => day);
    EventBus.publish(LIRRA_CONSTANTS.UPDATE_APP_DATA);
  }

  return (
    <CardRows title="PERÍODO FINANCEIRO">
      <View style={{ gap: 4, paddingBottom: 12 }}>
        <Paragraph size="small" style={{ marginVertical: 8 }}>
          Escolha qual o dia do mês você prefere usar como início de seu período financeiro. Seus agendamentos, orçamento e perfil
          de consumo serão apresentados utilizando esse dia como base.
        </Paragraph>
        <Loaded query={query} what="o dia que você usa">
          {(day) => (
            <KovPicker
              ref={picker}
              first
              formID="USER_DAY"
              label="Data de referência"
              items={daysWith(day)}
              selectedValue={day}
              style={{ marginHorizontal: 0 }}
              onInitCallValueChange={false}
              onValueChange={(next) => void changeUserDate(next)}
            />
          )}
        </Loaded>
      </View>
    </CardRows>
  );
}
