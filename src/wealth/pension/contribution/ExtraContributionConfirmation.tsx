/*
 * Last step of the contribution flow: the customer chooses debit or Pix, declares the origin of
 * the money if politically exposed, and signs. The exposure answer must arrive first, since the
 * page has no button without it. `contribute` builds the request from the draft, sends it through
 * `sign`, and finishes the flow with the answer, which the success screen reads from the draft.
 */
import { useState } from 'react';
import { AnalyticsCentral } from '@/core/analytics';
import { KovError } from '@/core/errors';
import { useAnswer } from '@/core/query';
import { isYes, Money } from '@/core/text';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { useReais } from '@/journeys/amounts/amounts';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { actionOf, headOf, type Movement } from '@/journeys/movement/movement';
import { sign } from '@/journeys/order/sign';
import { totalChange } from '@/journeys/order/totalChange';
import { Details } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { useAvailableBalance } from '../../investments/order/amount';
import { allocationsOf } from '../distribution/distribution';
import { checkDeclaration, NO_DECLARATION, OriginDeclaration } from '../shared/OriginDeclaration';
import { consultPepCustomer } from '../shared/operations';
import { PensionPage } from '../shared/PensionPage';
import { fullNameOf, requestWorth } from '../shared/plan';
import { contributionFlow, contributionOf } from './flow';
import { COD_DEBIT_ONLINE, COD_PIX, type Contributed, confirmExtraContribution } from './operations';

/**
 * Shown when the contribution was accepted as a Pix but came back without a code to pay.
 */
const NO_PIX_CODE = 'O código Pix não chegou, e nada foi cobrado. Tente de novo, ou escolha débito em conta.';

const tagsSegAporteExtra = { KovSegAporteExtraTelaOperacaoEfetuada: 'paeoe1' };

export default function ExtraContributionConfirmation(props: FlowProps) {
  const { draft, finish } = useFlow(contributionFlow, props);
  const { registration, amount, distribution } = draft;
  const exposure = useAnswer(consultPepCustomer);
  const isPep = isYes(exposure.data?.textoPessoaPoliticoExposicao);
  const balance = useAvailableBalance().data;
  const write = useReais();
  const [paymentMethod, setPaymentMethod] = useState('debit');
  // Kept here and not in the declaration component, because `contribute` has to check it and send
  // its origin text.
  const [declaration, setDeclaration] = useState(NO_DECLARATION);
  const isPix = paymentMethod === 'pix';
  // A Pix can be paid from any bank, so the movement drops the current account as its source. This
  // version names the button and the signature; the head of the page keeps the plain contribution.
  const movement: Movement = isPix
    ? { ...contributionOf(draft), does: 'create a Pix for', source: undefined }
    : contributionOf(draft);

  async function contribute() {
    // A politically exposed customer can't get to the signature until the declaration passes its
    // check.
    if (isPep && !checkDeclaration(declaration)) return;
    // The draft counts in cents and the request in reais: 150000 becomes 1500. If the draft has no
    // distribution, `listaInvestimento` stays undefined and the company divides the money itself.
    // The origin text is sent only for exposed customers.
    const body = {
      matricula: registration.numeroMatricula,
      valorAporte: Money.reais(amount),
      codigoFormaPagamento: isPix ? COD_PIX : COD_DEBIT_ONLINE,
      listaInvestimento: distribution && allocationsOf(distribution),
      textoOrigemRecurso: isPep ? declaration.origin.trim() : undefined,
    };
    // The signature names the plan's holder as payee, where `contributionOf` names the plan.
    const done = await sign({
      title: { ...movement, payee: fullNameOf(registration) },
      async send(password) {
        const answer = await confirmExtraContribution(body, password);
        // The operation's own check is satisfied by a request number alone, which is enough for a
        // debit. A Pix without its code can't be paid, so it must fail here, marked as having done
        // nothing, and not reach the success screen.
        if (isPix && !answer.textoChavePagamento) throw new KovError(NO_PIX_CODE, { nothingDone: true });
        return answer;
      },
      // A code that nobody pays does no harm, so there may be another one.
      ...(isPix ? { repeatable: true } : totalChange<Contributed>(() => requestWorth(registration.numeroMatricula), amount, {})),
    });
    // Without a result the customer stays on this screen, and neither the analytics event nor the
    // end of the flow may follow.
    if (!done) return;
    AnalyticsCentral.getInstance().sendAdjustEventWithToken(tagsSegAporteExtra.KovSegAporteExtraTelaOperacaoEfetuada);
    // The success screen tells the two payment methods apart by `qrCodeString`, so it must stay
    // undefined for a debit.
    finish('ExtraContributionSuccess', {
      dataSuccess: done.answer,
      qrCodeString: isPix ? done.answer.textoChavePagamento : undefined,
    });
  }

  return (
    <PensionPage title="Confirmar aporte" next={exposure.data && { label: actionOf(movement), onPress: () => void contribute() }}>
      <AmountHead {...headOf(contributionOf(draft))} />
      <Details details={[{ label: 'Participante', value: registration.nomeParticipante }]} />
      <Loaded query={exposure}>
        {() => (
          <>
            <RadioButtonGroup
              label="Como você quer pagar?"
              selectedId={paymentMethod}
              onSelect={setPaymentMethod}
              options={[
                { id: 'debit', label: 'Débito em conta', description: balance && `Saldo: ${write(balance.account)}` },
                { id: 'pix', label: 'Pix', description: 'Com QR Code, de qualquer banco' },
              ]}
            />
            {isPep && <OriginDeclaration value={declaration} onChange={setDeclaration} />}
          </>
        )}
      </Loaded>
    </PensionPage>
  );
}
