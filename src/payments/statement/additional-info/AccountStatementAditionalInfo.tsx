/*
 * Lists the limits and rates that came with a statement already loaded by the screen before, so it
 * makes no request of its own. `sectionsOf` turns the record into titled sections, and a message
 * takes their place if there are none.
 */
import type { ScreenProps } from '@/core/navigation';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Details } from '@/journeys/pages/Details';
import { Message } from '@/journeys/pages/Message';
import type { StatementRecord } from '../record/types';
import { sectionsOf } from './sections';

/** Limits, charges and rates from the statement's answer. */
export default function AccountStatementAditionalInfo({ route }: ScreenProps<{ currentAccountStatementData?: StatementRecord }>) {
  // The record may be missing, which gives an empty list. The titles serve as React keys below,
  // which works because `sectionsOf` numbers the rates when there are several contracts.
  const sectionListData = sectionsOf(route.params.currentAccountStatementData);
  return (
    <ScreenContainer header="Extrato de Conta Corrente">
      {sectionListData.map((section) => (
        <Details key={section.title} {...section} />
      ))}
      {sectionListData.length === 0 && (
        <Message
          iconName="item-receive-details"
          title="Sem informações adicionais"
          text="Este extrato não traz limites nem taxas."
        />
      )}
    </ScreenContainer>
  );
}
