/*
 * Shows the final figures of a financed purchase and takes the signature for it. Everything about
 * the purchase comes from the flow's draft, including the function that pays, so this screen
 * doesn't know how the contract is made. Only the contract texts are loaded here, and each of them
 * opens on its own page, as do the further details.
 */
import { useAnswer } from '@/core/query';
import { inReais } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { SigningFooter } from '@/journeys/order/SigningFooter';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { CreditPage } from '../shared/CreditPage';
import { describeDeadline, mainFigures } from '../shared/figures';
import { contractTexts } from '../texts/lineTexts';
import { getAboutInfo } from '../texts/operations';
import { consumerCreditFlow } from './flow';
import { CdcModuleTexts } from './texts';

export default function CDCModuleConfirmation(props: FlowProps) {
  const { navigate } = props.navigation;
  // The draft carries pay along with the data. It is called with the secret from the form and the
  // chosen debits, and a submit without debits sends nothing.
  const { codigoLinhaCredito, payee, facts, figures, pulaParcelaProps, dataClient, debits, pay } = useFlow(
    consumerCreditFlow,
    props,
  ).draft;
  // The signing footer waits for this answer, so the customer can't sign before the contract texts
  // are there to open.
  const about = useAnswer(getAboutInfo, codigoLinhaCredito);
  // The titles from contractTexts also serve as React keys, so two texts with the same title would
  // clash. For the details page, the figures and pulaParcelaProps are merged into one data object,
  // which is the shape its parameters expect.
  return (
    <CreditPage
      heading="Confirmação"
      footer={about.data && <SigningFooter action={`Financiar em ${describeDeadline(figures)}`} />}
    >
      <Loaded shape="amount" query={about}>
        {(aboutInfo) => (
          <ScreenForm onSubmit={({ secret }) => debits && pay(secret, debits)}>
            <AmountHead amount={inReais(figures.valorSolicitado)} text={payee && `para ${payee}`} />
            <Details details={mainFigures(figures)} />
            <Details details={facts} />
            <CardRows>
              <NavigationLine
                label={CdcModuleTexts.moreDetails}
                onPress={() => navigate('CDCModuleMoreDetails', { data: { ...figures, pulaParcelaProps }, dataClient })}
              />
              {contractTexts(aboutInfo, CdcModuleTexts.confirmationDisclaimerLink).map(({ title, text }) => (
                <NavigationLine
                  key={title}
                  label={title}
                  accessibilityHint={title}
                  onPress={() => navigate('CDCModuleAboutPage', { header: title, texts: text })}
                />
              ))}
            </CardRows>
          </ScreenForm>
        )}
      </Loaded>
    </CreditPage>
  );
}
