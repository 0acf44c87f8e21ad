/*
 * Shows what the customer is about to sign, has the purchase signed and sent, and then shows the
 * result. The plan, source and day come from the draft filled by the earlier screens. The same
 * price and details are used before and after the signature, so both screens say the same.
 * Reporting the sale comes last and can't change the outcome for the customer.
 */
import { optional, useAskedOnce } from '@/core/query';
import { capitalizeFirst, inReais, writeMonths } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { actionOf } from '@/journeys/movement/movement';
import { newIn } from '@/journeys/order/newIn';
import { sign } from '@/journeys/order/sign';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { Note } from '@/journeys/pages/Note';
import { confirmImplementationOfferCustomerOfferUAN, getFullRedemptionText, incluirTituloPM } from '../operations';
import { BOND_OFFER, getTokensPlanTag } from '../sale';
import { showResult } from '../showResult';
import { findTitle, loadTitles } from '../titles/queries';
import { type BondDraft, CapFlow } from './flow';
import { needsDay, writePurchase, writeSource } from './payment';
import { purchaseOf, sendPlanTags } from './plans';

/** The bond has been bought, even if these fail. */
const reportSale = ({ plan, isOffer }: BondDraft) =>
  Promise.allSettled([
    getTokensPlanTag().then((tags) => sendPlanTags(plan.codigoPlano, tags)),
    isOffer && confirmImplementationOfferCustomerOfferUAN(BOND_OFFER),
  ]);

export default function SummaryScreen(props: FlowProps) {
  const { draft } = useFlow(CapFlow, props);
  const { plan, source, day } = draft;
  const movement = purchaseOf(draft);
  // What happens at the end of the term is part of what the customer signs, even without the insurer's own text about it.
  const rules = useAskedOnce(
    async () =>
      (await optional(getFullRedemptionText())) ?? { texto: 'Quem resgata antes do fim do prazo recebe menos do que guardou.' },
  );
  // Spread into the head of this screen and into the result, so the amount and its wording can't
  // differ between them.
  const price = {
    amount: inReais(plan.valorParcela),
    text: draft.isSingle ? 'pagos hoje, de uma só vez' : 'por mês, a partir de hoje',
  };
  // The line about later instalments gets its day only if needsDay holds: a monthly plan paid from
  // an account.
  const details = [
    ...fact('Plano', capitalizeFirst(plan.nomePlanoReduzido)),
    ...fact('Prazo', writeMonths(plan.valorPrazoPagamento)),
    ...fact('Pagamento', writeSource(draft)),
    ...fact('Próximas parcelas', needsDay(draft) && `Todo dia ${day}`),
  ];

  async function buy() {
    // The source is optional in the draft, and writePurchase can't work without one.
    if (!source) return;
    const done = await sign({
      title: movement,
      leave: () => props.navigation.push('CapTitlesScreen'),
      // The purchase is built from the draft when it is sent. The functions given to newIn
      // identify a bond by its proposal number and compare it with the plan. The name is compared
      // first, so findTitle is only called for bonds of the same name; one with the right name but
      // another valorParcela doesn't match.
      send: (password) => incluirTituloPM(writePurchase(draft, source), password),
      ...newIn(
        loadTitles,
        ({ numeroProposta }) => numeroProposta,
        // Plans of different prices may have the same name.
        async (title) =>
          title.nomePlano === plan.nomePlanoReduzido && (await findTitle(title)).valorParcela === plan.valorParcela,
      ),
    });
    // Without a result nothing is reported, and the customer stays on the summary.
    if (!done) return;
    // Not awaited, so the result appears without waiting for the tags or the offer. allSettled
    // keeps a failed request from becoming an unhandled rejection.
    void reportSale(draft);
    const numbers = [...fact('Título', String(done.answer.numeroProposta)), ...fact('Número da sorte', done.answer.numeroSorte)];
    showResult({ title: 'Título contratado', ...price, details: [...numbers, ...details] }, props.navigation);
  }

  // The button appears only once there is a text about redemption, the insurer's or the fallback,
  // because signing accepts it.
  return (
    <ScreenContainer header="Resumo" footer={rules.data && <Button label={actionOf(movement)} onPress={buy} />}>
      <AmountHead {...price} />
      <Details details={details} />
      <Loaded query={rules} what="as regras deste título">
        {({ texto }) => <Note>{`${texto} Ao contratar, você aceita as condições gerais.`}</Note>}
      </Loaded>
    </ScreenContainer>
  );
}
