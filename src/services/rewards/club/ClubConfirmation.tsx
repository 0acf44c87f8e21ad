import { Money } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import type { Movement } from '@/journeys/movement/movement';
import { order } from '@/journeys/order/order';
import { sign } from '@/journeys/order/sign';
import { Details, fact } from '@/journeys/pages/Details';
import { ClubPage } from './ClubPage';
import { dayOf, describeFee } from './clubs';
import { clubFlow } from './flow';
import { changeClub, consultarBeneficiosAtivo, joinClub, type Membership } from './operations';
import { type ClubDraft, isJoining, phoneOf, requestOf } from './request';

export function describeRequest(draft: ClubDraft) {
  const { diaDebitoMensalidade: day, dataInicioCobrancaMensalidade: start, ...request } = requestOf(draft);
  const { plan, reward } = draft;
  return [
    ...(isJoining(draft) && plan
      ? [
          { label: 'Plano', value: plan.nomeClubeBeneficio },
          { label: 'Mensalidade', value: describeFee(plan) },
        ]
      : []),
    ...fact('Débito', day ? dayOf(day) : undefined),
    ...fact('A partir de', start),
    ...fact('Bônus', reward?.textoDetalhadoTipoPremio.trim()),
    ...fact('Telefone', phoneOf(request)),
  ];
}

/** What is debited every month from now on. */
const feeOf = ({ plan }: ClubDraft): Movement => ({
  does: 'hire',
  amount: plan && { monthly: Money.cents(plan.valorMensalidade) },
});

export default function ClubConfirmation(props: FlowProps) {
  const { draft, finish } = useFlow(clubFlow, props);
  const joins = isJoining(draft);
  const action = draft.typeChange === 'Adesao' ? 'Entrar no clube' : joins ? 'Mudar de plano' : 'Salvar mudança';

  async function confirm() {
    const request = requestOf(draft);
    const settings = Object.entries(request) as [keyof Membership, unknown][];
    // There is only one membership, and its first fee isn't due yet.
    const seen = {
      repeatable: true,
      async lookUp() {
        const { clubeAtual: current } = await consultarBeneficiosAtivo();
        return current && settings.every(([name, value]) => current[name] === value) ? current : undefined;
      },
    } as const;
    const done = joins
      ? await sign({ ...seen, title: feeOf(draft), send: (password) => joinClub(request, password) })
      : await order({ ...seen, send: () => changeClub(request) });
    if (done) finish('ClubDone');
  }

  return (
    <ClubPage title="Confira antes de confirmar" footer={<Button label={action} onPress={() => void confirm()} />}>
      <Details details={describeRequest(draft)} />
    </ClubPage>
  );
}
