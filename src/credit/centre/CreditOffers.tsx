/*
 * Lists the customer's active offers, with one card for each group that `groupOffers` makes from
 * the bank's answer. An offer shows its available limit and its description, and pressing it
 * passes it to `handOver`. If there are no groups, the page suggests a simulation instead.
 */
import { useAnswer } from '@/core/query';
import { inReais } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { describeOffer } from '../contracting/amount/offers';
import { groupOffers, handOver, nativeActionOf } from './offers';
import { listarOfertaAtivaCliente } from './operations';

export default function CreditOffers() {
  const query = useAnswer(listarOfertaAtivaCliente);
  // The position within its group serves as the key of an offer, so it depends on the order of the
  // list. The chevron appears only if `nativeActionOf` finds an action. Offers without one are
  // listed all the same.
  return (
    <ScreenContainer header="Propostas de crédito">
      <Loaded
        query={query}
        listIn={({ listaDetalhadaOfertaAgrupada }) => groupOffers(listaDetalhadaOfertaAgrupada)}
        empty={{
          iconName: 'money-note',
          title: 'Nenhuma proposta agora',
          text: 'Quando houver uma, ela aparece aqui.',
          action: { label: 'Simular empréstimo', opens: 'CentralCreditAccountHolderLoanOptions' },
        }}
      >
        {(_, groups) =>
          groups.map(({ codigoTipo, nomeTipo, lista }) => (
            <CardRows key={codigoTipo} title={nomeTipo}>
              {lista.map((offer) => (
                <NavigationLine
                  key={lista.indexOf(offer)}
                  chevron={nativeActionOf(offer) !== undefined}
                  label={offer.nomeLinhaCredito}
                  description={`${inReais(offer.valorLimiteDisponivel)}\n${describeOffer(offer)}`}
                  onPress={() => handOver(offer)}
                />
              ))}
            </CardRows>
          ))
        }
      </Loaded>
    </ScreenContainer>
  );
}
