/*
 * Picks one transfer out of the customer's whole list by its number and shows it. The list query
 * supplies nearly everything; a second query, for the reason of a refusal, is enabled only after
 * the transfer has been found and its state is a refusal. The footer depends on the transfer
 * alone. Repeating reads the earlier dossier, merges it with the list entry and hands the result
 * to the next screen as a route parameter.
 */
import type { ScreenProps } from '@/core/navigation';
import { fetchAnswer, useAnswer } from '@/core/query';
import { inReais, isYes } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { NotLoaded } from '@/journeys/pages/NotLoaded';
import { run } from '@/journeys/task/run';
import { useErrorAlert } from '@/journeys/task/useErrorAlert';
import { ProposalStateCard } from '@/journeys/tracker/Tracker';
import { ClosedNote } from '../availability';
import { PURCHASE, SALE } from '../codes';
import { inCurrency } from '../conversion';
import { ExchangePage } from '../ExchangePage';
import { isExchangeClosed } from '../operations';
import { fetchDossieAsync, type Remittance, recuperarDadosDossieCambioCompra } from './operations';
import { loadRepeated } from './repeat';
import { EstadoRemessa, isRefused, stateOf, viewOfState } from './states';

/** A transfer's state, the reason if it was refused, and a button to repeat it. */
export default function DetalheRemessa({ navigation, route }: ScreenProps<{ numero: number | string }>) {
  // Notifications may send it as a text.
  const numero = Number(route.params.numero);
  // The list screen uses the same query. Until there is data, `remittance` is undefined, and so is
  // everything derived from it.
  const query = useAnswer(fetchDossieAsync);
  // The comparison is strict, so it relies on the conversion above: the text "7" would never equal
  // the number 7.
  const remittance = query.data?.find(({ numeroIdentificadorDossie }) => numeroIdentificadorDossie === numero);
  // Both flags are false while no transfer is found, so one is not simply the opposite of the
  // other. The texts below therefore have a neutral third case.
  const isSent = remittance?.codigoTipoOperacaoCambial === SALE;
  const isReceived = remittance?.codigoTipoOperacaoCambial === PURCHASE;
  // The number alone doesn't tell whether there is a reason to ask for, so this waits for the
  // list.
  const reason = useAnswer(
    recuperarDadosDossieCambioCompra,
    { numeroIdentificadorDossieCambio: numero },
    { enabled: Boolean(remittance && isRefused(remittance.nomeEstadoDossie)) },
  );
  // A missing reason doesn't block the page: the amount and the details stay, and a notice appears
  // under the state card.
  useErrorAlert(reason.error);

  // Opens the next screen only if there is data to take along. A closed exchange leaves the result
  // undefined, so the customer stays here.
  async function repeat(past: Remittance) {
    const dadosRemessa = await run(async () => {
      // If the exchange system is closed, the note on the screen explains it. This updates the note.
      if (await fetchAnswer(isExchangeClosed)) return;
      // For transfer 7, the result has 7 as `numeroIdentificadorDossieOrigem`, which links the new
      // order to this one.
      return loadRepeated(past);
    });
    if (dadosRemessa) navigation.navigate('RepetirRemessa', { dadosRemessa });
  }

  // A pending question comes before repeating, so there is never more than one button. A received
  // transfer without a question gets none.
  function footerOf(shown: Remittance) {
    if (isYes(shown.indicadorPendencia)) {
      const answer = () => navigation.navigate('TelaDinamica', { numero: shown.numeroIdentificadorDossie });
      return <Button label="Responder ao banco" onPress={answer} />;
    }
    return isSent && <Button label="Repetir remessa" onPress={() => void repeat(shown)} />;
  }

  return (
    <ExchangePage heading={isSent ? 'Remessa enviada' : 'Remessa'} footer={remittance && footerOf(remittance)}>
      <Loaded shape="amount" query={query}>
        {() => {
          // Reached if the number isn't in the loaded list. The check also narrows the type for
          // everything below.
          if (!remittance) return <Message iconName="ui-information" title="Esta remessa não existe mais" />;
          return (
            <>
              <AmountHead
                amount={inCurrency(remittance.valorOperacaoMoedaEstrangeira, remittance.siglaMoeda)}
                text={
                  remittance.nomeParticipante && `${isSent ? 'Para ' : isReceived ? 'De ' : ''}${remittance.nomeParticipante}`
                }
              />
              <ProposalStateCard state={viewOfState(remittance.nomeEstadoDossie)} reason={reason.data?.txMtvRsa} />
              {reason.error && <NotLoaded what="o motivo da recusa" />}
              {isSent && <ClosedNote />}
              <Details
                details={[
                  ...fact('Data', remittance.dataOperacao?.replaceAll('.', '/')),
                  {
                    // In other states, the money may not have moved yet, or may have been returned. It includes the tax and the fee.
                    label:
                      stateOf(remittance.nomeEstadoDossie) !== EstadoRemessa.LIQUIDADA || !(isSent || isReceived)
                        ? 'Total em reais'
                        : isSent
                          ? 'Saiu da conta'
                          : 'Entrou na conta',
                    value: inReais(remittance.valorOperacao),
                  },
                  ...fact('País', remittance.nomePais),
                  ...fact('Conta', remittance.numeroContaBeneficiario),
                  ...fact('Finalidade', remittance.textoFatoOperacionalCambioReduzido),
                  { label: 'Número', value: String(remittance.numeroIdentificadorDossie) },
                ]}
              />
            </>
          );
        }}
      </Loaded>
    </ExchangePage>
  );
}
