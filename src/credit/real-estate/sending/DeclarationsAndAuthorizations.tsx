/*
 * Shows the declarations and the authorizations in tabs and, when the customer agrees on the last
 * one, decides where the proposal goes next. `agree` first asks the bank for conditions: if there
 * are some, `Authorization` takes over and itself leads on to `sendToAnalysis`; if not, a question
 * has to be confirmed before `sendToAnalysis` is called from here.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { isYes } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { ask } from '@/journeys/asking/ask';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { TabPage } from '@/journeys/pages/TabPage';
import { Tabs } from '@/journeys/pages/Tabs';
import { run } from '@/journeys/task/run';
import { findConditions } from './operations';
import { sendToAnalysis } from './sendToAnalysis';
import { TERMS_AUTORIZATIONS, TERMS_DECLARATIONS, TERMS_RATES } from './terms';

/**
 * The order here is the order of the tabs. The rates are appended to the authorizations, whose
 * text ends in a blank line, so they start a paragraph of their own.
 */
const terms = [
  { title: 'DECLARAÇÕES', text: TERMS_DECLARATIONS },
  { title: 'AUTORIZAÇÕES', text: TERMS_AUTORIZATIONS + TERMS_RATES },
];

export default function DeclarationsAndAuthorizations({ navigation, route }: ScreenProps<{ proposalNumber: string }>) {
  const { proposalNumber } = route.params;
  const [index, setIndex] = useState(0);
  // With two texts this is true at index 1. Taken from the length, it still holds when a text is
  // added.
  const isLast = index === terms.length - 1;

  async function agree() {
    const found = await run(() => findConditions({ numeroProposta: proposalNumber }));
    // Without an answer it isn't known whether conditions exist, so nothing is opened.
    if (!found) return;
    // One condition is enough. The return skips the question below, because the next screen has
    // its own acceptance.
    if (found.existeCondicaoCheque || found.existeCondicaoVencidos)
      return navigation.navigate('Authorization', {
        proposalNumber,
        existsChCondition: found.existeCondicaoCheque,
        existsPassedCondition: found.existeCondicaoVencidos,
        acceptChText: found.textoAceiteCheque,
        acceptObgText: found.textoAceiteObgVencidas,
        valueCh: isYes(found.valorAceiteCheque),
        valueObg: isYes(found.valorObgVencidas),
      });
    const isSure = await ask({
      title: 'Atenção',
      text: 'Tem certeza que deseja concordar com as declarações e autorizações?',
      icon: 'interface-alert-diamond',
      yes: 'Sim',
      no: 'Não',
    });
    if (isSure) await sendToAnalysis(proposalNumber, navigation);
  }

  return (
    <ListScreen
      header="Termos e condições"
      footer={
        // Agreeing to one text leads to the next one, so that the customer sees them all.
        <Button key={index} label="Li e concordo" onPress={() => (isLast ? void agree() : setIndex(index + 1))} />
      }
    >
      <Tabs
        index={index}
        onChange={setIndex}
        tabs={terms.map(({ title, text }) => ({
          title,
          content: (
            <TabPage>
              <Paragraph>{text}</Paragraph>
            </TabPage>
          ),
        }))}
      />
    </ListScreen>
  );
}
