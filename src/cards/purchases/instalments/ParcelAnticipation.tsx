/*
 * Lists a purchase's paid and remaining instalments with the price of paying the rest now. The
 * loaded list serves twice: `Parcels` displays it, and `anticipationOf` derives from it the values
 * for the confirmation screen. That result is passed on unchanged as the next route's parameters.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { inReais, Money, writeMoney } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { Title } from '@/design-system/components/text/Title';
import { Details } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { Note } from '@/journeys/pages/Note';
import { type Parcel, type ParcelList, requestParcelList } from './operations';
import {
  type AnticipationParams,
  anticipationOf,
  nameParcel,
  organizeParcels,
  TEXT_ANTECIPACAO_PARCELAS as TEXTS,
} from './parcels';

const FAILURE = 'Não foi possível obter o detalhamento das parcelas';

/** The instalments of a purchase, and what paying the rest early would add to the next invoice. */
export default function ParcelAnticipation({ navigation, route: { params } }: ScreenProps<AnticipationParams>) {
  // This request calls the approval code `codAprovacaoTransacao`, unlike the route and the other
  // instalment requests, hence the renaming.
  const { codigoAprovacaoTransacao: codAprovacaoTransacao, dataMovimentoContaCartao } = params.transaction;
  const asked = { numeroContaCartao: params.cardAccountNumber, codAprovacaoTransacao, dataMovimentoContaCartao };
  const query = useAnswer(requestParcelList, asked);
  // Undefined until the list has loaded. The button depends on this value, so the customer can't
  // continue without it.
  const anticipation = query.data && anticipationOf(query.data, params);
  return (
    <ScreenContainer
      header="Antecipar parcelas"
      footer={
        anticipation && (
          <Button label="Continuar" onPress={() => navigation.navigate('ConfirmParcelAnticipation', anticipation)} />
        )
      }
    >
      <Loaded shape="amount" query={query} alert={{ text: FAILURE, leave: navigation.goBack }}>
        {(list) => <Parcels {...list} />}
      </Loaded>
    </ScreenContainer>
  );
}

function Parcels({ listaTransacao = [], quantidadeRetorno, valorAntecipacao }: ParcelList) {
  const { paid, other } = organizeParcels(listaTransacao);
  const line = (parcel: Parcel) => ({
    label: nameParcel(parcel, quantidadeRetorno),
    value: inReais(parcel.valorParcela),
  });
  // Amounts are converted to cents before the arithmetic. Three remaining instalments of R$ 50,00
  // make 15000; if paying early costs R$ 145,50, 14550 is subtracted and 450 is left, a saving of
  // R$ 4,50.
  const saved = Money.minus(Money.sum(other.map(({ valorParcela }) => Money.cents(valorParcela))), Money.cents(valorAntecipacao));
  // The saving is shown if the early price is above zero. Otherwise a price of 0 would present the
  // whole remaining sum as interest saved. When nothing remains, a message replaces the price, and
  // the paid instalments are still passed to their list.
  return (
    <>
      {other.length ? (
        <>
          <SectionHeading>{TEXTS.valorAntecipado}</SectionHeading>
          <Title size="display">{inReais(valorAntecipacao)}</Title>
          {valorAntecipacao > 0 && saved > 0 && <Note>{`Você deixa de pagar ${writeMoney(saved)} de juros.`}</Note>}
          <Paragraph>{TEXTS.descricaoAntecipacao}</Paragraph>
        </>
      ) : (
        <Message iconName="check-circle" title="Não há parcelas para antecipar" />
      )}
      <Details title={TEXTS.restantes} details={other.map(line)} />
      <Details title={TEXTS.pagas} details={paid.map(line)} />
    </>
  );
}
