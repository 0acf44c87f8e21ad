/*
 * Lets the customer choose what pays for the bond and, where it applies, the day of debit or the
 * data of another bank's card. Accounts and loaded cards are merged into one list and filtered by
 * the payment codes the insurer accepts; that list feeds the radio buttons, the empty message and
 * the footer button. Choices go into the shared draft through change, and submitting the form
 * moves the flow on through next, together with any typed card data.
 */
import { useEffect } from 'react';
import { optional, useAnswer } from '@/core/query';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import type { Values } from '@/design-system/form';
import { useReais } from '@/journeys/amounts/amounts';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { DayPicker } from '@/journeys/day/DayPicker';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Loaded } from '@/journeys/pages/Loaded';
import { NotLoaded } from '@/journeys/pages/NotLoaded';
import { describeSource, SavingsNote, sourceId, useSources } from '@/journeys/source';
import { OtherCardFields, otherCardSource } from '../../quote/payment/OtherCardFields';
import { listarContasCaptalizacao, listarTipoPagamento, PARAMETERS } from '../operations';
import { getExternalParameters } from '../sale';
import { warn } from '../warn';
import { CapFlow } from './flow';
import { acceptedCodes, cardSource, isOtherCard, needsDay, OTHER_CARD, paymentCodeOf } from './payment';

/**
 * Both requests run at the same time. If found is missing, the list still holds OTHER_CARD, and
 * lacksCards makes the screen say that the cards aren't loaded. A failure of listarTipoPagamento
 * fails the whole answer, because nothing can be offered without it.
 */
async function loadWays(cpf: string) {
  const [ways, found] = await Promise.all([listarTipoPagamento(), optional(listarContasCaptalizacao({ cpf }))]);
  return { ...ways, cards: [...(found?.listaCartao ?? []).map(cardSource), OTHER_CARD], lacksCards: !found };
}

/**
 * The outer call only fixes the number of the list. The request is made when the returned function
 * is called.
 */
const listOptions = (list: number) => async () =>
  (await getExternalParameters(list)).map((each) => ({ id: each.codigoItem, label: each.textoDescricaoItem }));
const cardLists = { brands: listOptions(PARAMETERS.CARD_BRANDS), issuers: listOptions(PARAMETERS.CARD_ISSUERS) };

export default function PaymentScreen(props: FlowProps) {
  const { draft, change, next } = useFlow(CapFlow, props);
  const ways = useAnswer(loadWays, draft.sale.cpf);
  const accounts = useSources();
  const reais = useReais();
  // Until the answer arrives, cards is empty and acceptedCodes gets undefined, for which it falls
  // back to the known codes.
  const { listaFormaPagamento, cards = [] } = ways.data ?? {};
  const accepted = acceptedCodes(listaFormaPagamento);
  // Keeps the order: accounts, the bank's cards, then OTHER_CARD. If the insurer accepts just
  // PAYMENT_CODES.savings, only savings accounts remain; if it sends an empty list, nothing does.
  const sources = [...accounts, ...cards].filter((source) => accepted.includes(paymentCodeOf(source)));

  // biome-ignore lint/correctness/useExhaustiveDependencies: runs once, when the screen closes
  useEffect(() => () => change({ otherCard: undefined }), []);

  // For any other source, otherCard is explicitly undefined. writePayer looks at otherCard first,
  // so leftover data would win over the chosen source.
  const goOn = (values: Values) => void next({ otherCard: isOtherCard(draft.source) ? otherCardSource(values).item : undefined });

  return (
    <ScreenContainer header="Pagamento" footer={sources.length > 0 && <Button label="Continuar" onPressFormBehavior="submit" />}>
      <ScreenForm onSubmit={goOn} onError={({ source }) => source && warn(source)}>
        <Loaded
          query={ways}
          listIn={() => sources}
          empty={{ iconName: 'wallet', title: 'Nenhuma forma de pagamento está disponível agora' }}
        >
          {({ listaDiaDebito, lacksCards }) => (
            <>
              <RadioButtonGroup
                name="source"
                label="Como quer pagar?"
                missing="Favor selecione uma forma pagamento."
                options={sources.map((source) => ({ id: sourceId(source), ...describeSource(source, reais) }))}
                selectedId={draft.source && sourceId(draft.source)}
                onSelect={(id) => change({ source: sources.find((source) => sourceId(source) === id), otherCard: undefined })}
              />
              <SavingsNote />
              {lacksCards && <NotLoaded what="seus cartões" />}
              {isOtherCard(draft.source) && <OtherCardFields lists={cardLists} known={draft.otherCard} />}
              {needsDay(draft) && (
                <DayPicker
                  label="Dia do débito"
                  missing="Escolha o dia do débito."
                  hint="A primeira parcela é paga hoje."
                  days={listaDiaDebito}
                  value={draft.day}
                  onChange={(day) => change({ day })}
                />
              )}
            </>
          )}
        </Loaded>
      </ScreenForm>
    </ScreenContainer>
  );
}
