/*
 * Shows one bond with its balance, details, possible actions, draws and requests. One query, keyed
 * by the proposal and its system, brings all of it, and `Loaded` hands the answer to the render
 * function. The balance, the draws and the requests may each be missing from an answer that
 * otherwise succeeded, so each has its own `NotLoaded` in its place. The flags that `loadTitle`
 * works out decide which action rows appear. Those actions get the `holder` from the answer, so
 * they can't start before the bond has loaded.
 */
import type { ScreenProps } from '@/core/navigation';
import { onlyCurrent, useAnswer } from '@/core/query';
import { capitalizeFirst, inReais } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { showDocument } from '@/journeys/documents/showDocument';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { NotLoaded } from '@/journeys/pages/NotLoaded';
import { loadTermsAndConditionsPDF } from '../operations';
import { showContacts } from '../purchase/information';
import type { TitleSystem } from '../records';
import { formatCapMoney } from '../texts';
import { END_TITLE, endTitle, showRequest, withdrawFromRenewal } from './actions';
import { loadTitle } from './queries';

/**
 * Both route parameters are needed: `loadTitle` uses `system` to pick the operations for the bond
 * and its draws, while the proposal alone is enough for the balance and the requests.
 */
export default function TitleScreen({ navigation, route }: ScreenProps<{ proposal: number; system: TitleSystem }>) {
  const { proposal, system } = route.params;
  // After a lost answer, customers check here whether they have redeemed anything.
  const query = onlyCurrent(useAnswer(loadTitle, { proposal, system }));
  // The loading is passed as a function, so opening the bond doesn't fetch the PDF. The row that
  // calls this exists only if the bond names a document.
  const showConditions = (name: string) =>
    showDocument(() => loadTermsAndConditionsPDF(name), { fileName: 'Condições gerais.pdf' }, navigation);
  // The check for a balance looks at the object and not at its amount, so a balance of zero is
  // still shown as an amount. The term joins whichever dates exist: two give "start a end", one
  // stands alone, none gives an empty text. An empty list of requests shows no rows and no
  // message, while a missing one adds `NotLoaded`.
  return (
    <ScreenContainer header={`Título ${proposal}`}>
      <Loaded shape="amount" query={query}>
        {({ holder, title, draws, balance, requests, isRunning, isPartlyRedeemable, isRenewed }) => (
          <>
            {balance ? (
              <AmountHead amount={inReais(balance.valorSaldo)} text={`guardados no ${capitalizeFirst(title.nomePlano)}`} />
            ) : (
              <NotLoaded what="o saldo deste título" />
            )}
            <Details
              details={[
                ...fact('Situação', capitalizeFirst(title.textoSituacao)),
                ...fact('Para resgate hoje', balance && formatCapMoney(balance.valorResgate)),
                ...fact('Parcela', formatCapMoney(title.valorParcela)),
                ...fact('Pagamento', title.textoFormaPagamento),
                ...fact('Vigência', [title.dataInicioVigencia, title.dataFimVigencia].filter(Boolean).join(' a ')),
                ...fact('Número da sorte', draws?.numeroSorte),
              ]}
            />
            <CardRows>
              {isPartlyRedeemable && (
                <NavigationLine label="Resgate parcial" onPress={() => navigation.navigate('ResgateParcial', { proposal })} />
              )}
              {isRunning && <NavigationLine label={END_TITLE} onPress={() => endTitle(END_TITLE, holder, navigation)} />}
              {isRenewed && (
                <NavigationLine label="Desistir da renovação" onPress={() => withdrawFromRenewal(holder, navigation)} />
              )}
              {title.nomeDocumento && (
                <NavigationLine label="Condições gerais" onPress={() => showConditions(String(title.nomeDocumento))} />
              )}
              <NavigationLine label="Fale com a Tallir" onPress={showContacts} />
            </CardRows>
            {draws ? (
              <Details
                title="Sorteios"
                details={(draws.listaSorteio ?? []).map((draw) => ({
                  label: `${draw.dataSorteio} · ${formatCapMoney(draw.valorPremio)}`,
                  value: draw.textoResultado,
                }))}
              />
            ) : (
              <NotLoaded what="os sorteios deste título" />
            )}
            <CardRows title="Solicitações">
              {requests?.map((request, place) => (
                <NavigationLine
                  // biome-ignore lint/suspicious/noArrayIndexKey: requests have no id, and two can be identical
                  key={place}
                  label={request.textoTipoSolicitacao}
                  value={request.dataSolicitacao}
                  onPress={request.navegavel ? () => showRequest(request) : undefined}
                />
              ))}
            </CardRows>
            {!requests && <NotLoaded what="as solicitações deste título" />}
          </>
        )}
      </Loaded>
    </ScreenContainer>
  );
}
