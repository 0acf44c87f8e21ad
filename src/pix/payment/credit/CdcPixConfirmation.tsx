import { useEffect } from 'react';
import { useAnswer } from '@/core/query';
import { joinLines } from '@/credit';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { alertError } from '@/journeys/task/run';
import { SCREEN_NAMES } from '../../shared/tables';
import PixPaymentSummary from '../confirm/PixPaymentSummary';
import { pixFlow } from '../flow';
import { leaveCredit, reportCredit } from './events';
import { getAboutInfo, PIX_ORIGIN } from './operations';

/** Summary of payment and loan, which are signed with the same password. */
export default function CdcPixConfirmation(props: FlowProps) {
  const { navigation } = props;
  const { draft } = useFlow(pixFlow, props);
  const codigoLinhaCredito = draft.instalments?.creditLine;
  const query = useAnswer(getAboutInfo, { codigoLinhaCredito, sgSistemaOrigem: PIX_ORIGIN });

  // Customers can't sign a contract that hasn't been loaded.
  useEffect(() => {
    if (!query.error || query.data) return;
    reportCredit('ERROR', ` ao recuperar texto resumo: ${query.error.message}.`);
    navigation.goBack();
    alertError(query.error);
  }, [query.error, query.data, navigation]);

  const read = (title: string, text: string) => (
    <NavigationLine
      chevron
      label={title}
      prefixIconProps={{ name: 'arq-pdf' }}
      onPress={() => navigation.navigate(SCREEN_NAMES.CDC_PIX_INFO, { title, text })}
    />
  );
  return (
    <PixPaymentSummary
      {...props}
      isReadable={query.data !== undefined}
      onClose={leaveCredit('da tela de resumo da contratação.')}
    >
      <Loaded query={query} isPart>
        {({ textoResumo = '', listaTextoTermo }) => (
          <CardRows>
            {textoResumo ? read('Sobre a Parcela Pix', textoResumo) : null}
            {read('Termos do contrato', joinLines(listaTextoTermo))}
          </CardRows>
        )}
      </Loaded>
    </PixPaymentSummary>
  );
}
