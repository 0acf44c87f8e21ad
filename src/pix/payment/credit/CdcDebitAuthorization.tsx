import { useEffect, useState } from 'react';
import { enabled } from '@/core/features';
import type { Navigation } from '@/core/navigation';
import { Switch } from '@/design-system/components/choice/Switch';
import { useFlow } from '@/journeys/flow/flow';
import { CardRows } from '@/journeys/pages/CardRows';
import { ServerTextScreen } from '@/journeys/pages/ServerTextScreen';
import { alertError, run } from '@/journeys/task/run';
import { pixFlow } from '../flow';
import { leaveCredit, reportCredit } from './events';
import { getAdhesionContractStatus, getFormsPayment, getFormsPaymentV2 } from './operations';
import { PIX_ORIGIN } from './terms';

interface Props {
  navigation: Navigation;
  route: { name: string; params?: { flow?: string } };
}

/** What the bank may do when an instalment is due. */
export default function CdcDebitAuthorization(props: Props) {
  const { navigation } = props;
  const { draft, next } = useFlow(pixFlow, props);
  const [usesOverdraft, setUsesOverdraft] = useState(draft.debits?.usesOverdraft ?? false);
  const [paysOverdue, setPaysOverdue] = useState(draft.debits?.paysOverdue ?? false);
  const codigoLinhaCredito = draft.instalments?.creditLine;
  useEffect(() => reportCredit('VISUALIZED_SCREEN', ' tela do bacen 4790.'), []);

  async function load() {
    const find = enabled({ pilot: 'CDC_BACEN_4790' }) ? getFormsPayment : getFormsPaymentV2;
    const { textoTitulo, listaTexto = [] } = await find({ siglaSistemaOrigem: PIX_ORIGIN, codigoLinhaCredito });
    return { textoTituloTela: textoTitulo, textoParagrafoPrimeiro: listaTexto.join('\n\n') };
  }
  function leave(failure: Error) {
    reportCredit('ERROR', ` na consulta dos textos de forma sobre de pagamento: ${failure.message} .`);
    navigation.goBack();
    alertError(failure);
  }
  async function confirm() {
    const status = await run(getAdhesionContractStatus, (failure) => {
      reportCredit('ERROR', ` na adesão das cláusulas: ${failure.message}.`);
      alertError(failure);
    });
    if (!status) return;
    reportCredit('SCREEN_4790');
    await next({ debits: { usesOverdraft, paysOverdue }, needsClauses: status.indicadorAssinaturaContrato !== 'S' });
  }

  return (
    <ServerTextScreen
      navigation={navigation}
      code={`pix instalments ${codigoLinhaCredito}`}
      load={load}
      buttons={[{ label: 'Autorizar e continuar', onPress: () => void confirm() }]}
      onBack={() => navigation.goBack()}
      onClose={leaveCredit('bacen 4790.')}
      onFailure={leave}
    >
      <CardRows>
        <Switch label="Usar o cheque especial se faltar saldo" value={usesOverdraft} onValueChange={setUsesOverdraft} />
        <Switch label="Debitar parcelas vencidas quando houver saldo" value={paysOverdue} onValueChange={setPaysOverdue} />
      </CardRows>
    </ServerTextScreen>
  );
}
