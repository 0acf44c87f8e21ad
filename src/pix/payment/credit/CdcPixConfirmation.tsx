/*
 * Shows the payment summary with the loan's contract texts placed inside it. The texts are asked
 * for by the credit line of the chosen instalments, and each becomes a line that opens its full
 * text on another screen.
 */
import { useEffect } from 'react';
import { useAnswer } from '@/core/query';
import { contractTexts, getAboutInfoV2 } from '@/credit';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { SCREEN_NAMES } from '../../shared/tables';
import PixPaymentSummary from '../confirm/PixPaymentSummary';
import { pixFlow } from '../flow';
import { leaveCredit, reportCredit } from './events';
import { PIX_ORIGIN } from './operations';

/** Summary of payment and loan, which are signed with the same password. */
export default function CdcPixConfirmation(props: FlowProps) {
  const { navigation } = props;
  const { draft } = useFlow(pixFlow, props);
  const codigoLinhaCredito = draft.instalments?.creditLine;
  const query = useAnswer(getAboutInfoV2, { codigoLinhaCredito, sgSistemaOrigem: PIX_ORIGIN });

  // Tied to the error, so that rendering again with the same one doesn't report it twice.
  useEffect(() => {
    if (query.error) reportCredit('ERROR', ` ao recuperar texto resumo: ${query.error.message}.`);
  }, [query.error]);

  // The summary counts as readable only once the contract texts have arrived, so neither loading
  // nor a first failed answer sets isReadable. Leaving the error alert goes back one screen.
  return (
    <PixPaymentSummary
      {...props}
      isReadable={query.data !== undefined}
      onClose={leaveCredit('da tela de resumo da contratação.')}
    >
      <Loaded query={query} alert={{ leave: navigation.goBack }} isPart>
        {(about) => (
          <CardRows>
            {contractTexts(about, 'Termos do contrato').map(({ title, text }) => (
              <NavigationLine
                key={title}
                label={title}
                prefixIconProps={{ name: 'arq-pdf' }}
                onPress={() => navigation.navigate(SCREEN_NAMES.CDC_PIX_INFO, { title, text })}
              />
            ))}
          </CardRows>
        )}
      </Loaded>
    </PixPaymentSummary>
  );
}
