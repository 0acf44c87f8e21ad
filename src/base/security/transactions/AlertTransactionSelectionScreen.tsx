/*
 * Lists recent outgoing entries with checkboxes and passes the ticked ones to the validation
 * screen, together with the codes of the analysis. The heading and the entries are requested
 * separately, so the list can be used even if the heading's texts don't arrive. The selection is
 * kept as ids and turned back into entries when the customer continues.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { inReais } from '@/core/text';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { LoadedRows } from '@/journeys/lists/LoadedRows';
import { KovCheckBox } from '@/ui-kit/choice/KovCheckBox';
import type { AnalysisParams } from '../alert/alert-item';
import { SecurityQuestionnaireService } from '../SecurityQuestionnaireService';
import { SecurityFlowTexts } from '../texts';
import { accountType, loadTransactions, type Transaction, transactionDetail } from './transactions';

const { SCREEN_NUMBER, NAVIGATE } = SecurityFlowTexts;

/** Lets the customer select other transactions made by somebody else. */
export default function AlertTransactionSelectionScreen({ navigation, route: { params } }: ScreenProps<AnalysisParams>) {
  const texts = useAnswer(SecurityQuestionnaireService.getScreenTexts, SCREEN_NUMBER._TRANSACTION);
  const transactions = useAnswer(loadTransactions);
  // Relies on ids being unique: two entries with the same id would be ticked together.
  // loadTransactions numbers equal savings entries for this reason.
  const [selected, setSelected] = useState<string[]>([]);
  // Builds on the latest state, so quick presses don't overwrite each other. With a and b
  // selected, toggling a leaves b, and toggling it again gives b, a.
  const toggle = (id: string) => setSelected((ids) => (ids.includes(id) ? ids.filter((other) => other !== id) : [...ids, id]));

  function next() {
    const { analysisCode, eventCode, deviceCode, alertItem } = params;
    // Keeps the order of the list, not the order of ticking. Without a selection this is an empty
    // array, which the next screen treats as "all recognised".
    const chosen = transactions.data?.filter(({ id }) => selected.includes(id)) ?? [];
    const alertData = { transactions: chosen, analysisCode, eventCode, noneSelected: true, deviceCode, alertItem };
    navigation.push(NAVIGATE.SCREEN_VALIDATION_TRANSACTION, alertData);
  }

  // The button appears once the entries have arrived, so nobody can continue while they load. An
  // empty list also counts as arrived, and the customer can go on from it.
  return (
    <ScreenContainer header={<NavbarHeader />} footer={transactions.data && <Button label="CONTINUAR" onPress={next} />}>
      {texts.data?.textoTituloTela && (
        <>
          <Title size="large">{texts.data.textoTituloTela}</Title>
          <Paragraph>{texts.data.textoSubtituloInformativo}</Paragraph>
        </>
      )}
      <LoadedRows
        query={transactions}
        empty={{ iconName: 'check', title: 'Nenhuma outra transação', text: 'Não há outras saídas recentes na sua conta.' }}
      >
        {(transaction) => (
          <Row
            key={transaction.id}
            transaction={transaction}
            isSelected={selected.includes(transaction.id)}
            onPress={() => toggle(transaction.id)}
          />
        )}
      </LoadedRows>
    </ScreenContainer>
  );
}

interface RowProps {
  transaction: Transaction;
  isSelected: boolean;
  onPress(): void;
}

/**
 * The date loses its year to fit the line: "24/12/2026" becomes "24/12".
 */
const Row = ({ transaction, isSelected, onPress }: RowProps) => (
  <KovCheckBox
    checked={isSelected}
    style={{ marginHorizontal: 0 }}
    onPress={onPress}
    text={transaction.historicalText}
    textRight={inReais(transaction.value)}
    textRightColor="danger"
    secondLabel={accountType(transaction)}
    secondLabelRight={transaction.date.slice(0, 5)}
    thirdLabel={transactionDetail(transaction)}
  />
);
