/*
 * Lets the customer choose a protection plan, the first step of the sale. Plans are asked for only
 * when the pilot and the authorization gate both allow it, and are turned from wire records into
 * ProtectionPlan on arrival. The chosen plan, or a default one, drives the cards, the assistances
 * and the manual. Going on puts that plan in the draft, where the later steps read it.
 */
import { useState } from 'react';
import { useAskedOnce } from '@/core/query';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { openBottomSheet } from '@/design-system/components/overlay/openBottomSheet';
import { Button } from '@/design-system/components/press/Button';
import type { FlowProps } from '@/journeys/flow/flow';
import { useBack } from '@/journeys/flow/useBack';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { Figures } from '../kit/Figures';
import { ProtectionHiringPilot, protectionAuthorizationGate, useGate } from '../kit/gates';
import { LinkLine } from '../kit/LinkLine';
import { defaultOffer, OfferCards } from '../quote/offers/OfferCards';
import { QuoteScreen } from '../quote/QuoteScreen';
import { useQuote } from '../quote/quote';
import { openHelpDocument } from './documents';
import { listProtectionPlans } from './operations';
import { documentCodesOf, getSelectedPlan, type ProtectionPlan, planId, readPlan } from './plans';
import { protectionSale } from './product';
import type { WireService } from './records';

/**
 * An answer without listaPlano counts as an empty list, so a successful request always yields an
 * array.
 */
const loadPlans = async () => ((await listProtectionPlans()).listaPlano ?? []).map(readPlan);

/**
 * The id must come from planId, because the card's selection is matched against planId again in
 * the screen. A plan of 12 months ends its description with "Pagamento mensal 12x" on a line of
 * its own.
 */
function offerOf(plan: ProtectionPlan) {
  const { title, subtitle, monthsOfPayment, monthValue } = getSelectedPlan(plan);
  return { id: planId(plan), label: title, value: monthValue, unit: 'por mês', description: `${subtitle}\n${monthsOfPayment}` };
}

export default function ProtectionPlansScreen(props: FlowProps) {
  const quote = useQuote(props, { sale: protectionSale });
  // The initializer reads the pilot when the screen mounts and the state keeps it, so later
  // renders stay on the same branch.
  const [isInPilot] = useState(() => ProtectionHiringPilot.CONTRATACAO_KOV_PROTECAO());
  const isAuthorized = useGate(protectionAuthorizationGate);
  // Outside the pilot, or before authorization, the request is held back and plans below stays
  // empty.
  const query = useAskedOnce(loadPlans, { enabled: isInPilot && isAuthorized });
  const [chosenId, setChosenId] = useState<string>();
  const plans = query.data ?? [];
  // Only the id is in state; the plan is looked up again on each render. With no choice yet, or an
  // id that isn't in the list, the default offer takes its place.
  const plan = plans.find((each) => planId(each) === chosenId) ?? defaultOffer(plans);
  useBack(quote.close);

  // This return has to stay below the hooks, since React needs them called in the same order on
  // every render.
  if (!isInPilot)
    return (
      <QuoteScreen quote={quote} leavesAtOnce>
        <Message
          iconName="ui-information"
          title="O plano de proteção ainda não chegou à sua conta"
          text="Estamos liberando a contratação aos poucos. Enquanto isso, veja os outros seguros."
          action={{ label: 'Voltar', onPress: quote.close }}
        />
      </QuoteScreen>
    );

  // While there is no plan, next receives no handler, so this screen can't move the sale on with
  // an empty draft.
  return (
    <QuoteScreen
      quote={quote}
      leavesAtOnce
      title="Ajuda para a casa e o carro, quando você precisar"
      next={plan && { onPress: () => quote.next({ plan }) }}
    >
      <Loaded query={query} empty={{ title: 'Não há planos de proteção para você no momento' }}>
        {() =>
          plan && (
            <>
              <OfferCards offers={plans.map(offerOf)} selectedId={planId(plan)} onSelect={setChosenId} />
              <Figures
                sections={[
                  {
                    title: 'Assistências',
                    rows: plan.services.map((service) => ({
                      label: service.textoServico,
                      onPress: () => showUsesPerYear(service),
                    })),
                  },
                ]}
              />
              <CardRows>
                <LinkLine
                  icon="file-document"
                  label="Manual de assistências"
                  onPress={() => openHelpDocument(documentCodesOf(plan).manual, 'Manual de assistências.pdf', props.navigation)}
                />
                <LinkLine
                  icon="ui-phone"
                  label="Fale com a seguradora"
                  onPress={() => props.navigation.navigate('ProtectionChannelsScreen')}
                />
              </CardRows>
            </>
          )
        }
      </Loaded>
    </QuoteScreen>
  );
}

/**
 * A missing yearly count becomes 0 and is shown as "0", while 2 is shown as "2". The button wraps
 * close in an arrow because the constant is only assigned once openBottomSheet has returned.
 */
function showUsesPerYear({ textoServico, textoDescricaoServico, quantidadeAcionamentoAno = 0 }: WireService) {
  const close = openBottomSheet({
    title: textoServico,
    paragraph: textoDescricaoServico,
    children: <SimpleLine label="Acionamentos disponíveis por ano" value={String(quantidadeAcionamentoAno)} />,
    buttonGroupProps: { children: <Button label="OK" onPress={() => close()} /> },
  });
}
