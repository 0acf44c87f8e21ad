/*
 * Shows the spending of each card in an accordion, followed by a line about the annuity if the
 * bank sends one. That line leads to a question whose texts and address come from the same answer.
 */
import { KovLinking } from '@/core/files';
import { useAnswer } from '@/core/query';
import { isSecurePage } from '@/core/records';
import { Accordion } from '@/design-system/components/line/Accordion';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { ask } from '@/journeys/asking/ask';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { alertError } from '@/journeys/task/run';
import { type AnnuityInfo, requestSpendingSummary } from './operations';

/**
 * Opens the page only after the customer agrees and isSecurePage accepts the address. An address
 * that is turned down and one that fails to open both end in an alert.
 */
async function showAnnuityInfo({ title, description: text, okButton: yes, cancelButton: no, url }: AnnuityInfo) {
  if (!(await ask({ icon: 'expand-4', title, text, yes, no }))) return;
  if (isSecurePage(url)) await KovLinking.openURL(url).catch(alertError);
  else alertError('Não foi possível abrir este endereço.');
}

export default function SpendingSummary() {
  const summary = useAnswer(requestSpendingSummary);
  // Missing lists count as empty, and a missing subtitle becomes empty text, so that the
  // accessibility label doesn't say "undefined". Titles are used as keys, so they must differ
  // between cards and between the lines of one card.
  return (
    <ScreenContainer header="Resumo de gastos">
      <Loaded query={summary}>
        {({ cards = [], annuity }) => (
          <>
            <CardRows empty={{ iconName: 'credit-card', title: 'Ainda não há gastos no crédito' }}>
              {cards.map(({ cardTitle, info = [] }) => (
                <Accordion key={cardTitle} title={cardTitle}>
                  {info.map(({ title, subtitle = '', value }) => (
                    <SimpleLine
                      key={title}
                      accessibilityLabel={`${title} ${subtitle} ${value}`}
                      label={title}
                      description={subtitle}
                      value={value}
                    />
                  ))}
                </Accordion>
              ))}
            </CardRows>
            <CardRows>
              {annuity && (
                <NavigationLine
                  prefixIconProps={{ name: 'ui-information' }}
                  label={annuity.title}
                  onPress={() => void showAnnuityInfo(annuity)}
                />
              )}
            </CardRows>
          </>
        )}
      </Loaded>
    </ScreenContainer>
  );
}
