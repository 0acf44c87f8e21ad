import { useRef } from 'react';
import { View } from 'react-native';
import { writeDecimal } from '@/core/text';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { KovSelectableCards } from '@/ui-kit/choice/KovSelectableCards';
import { useAdvantages } from './clubs';
import type { Plan } from './operations';

interface Props {
  plans: Plan[];
  /** The code of the customer's current plan. */
  current?: number;
  chosen?: Plan;
  onChoose(id: string): void;
}

export const planId = ({ codigoClubeBeneficio }: Plan) => String(codigoClubeBeneficio);

/** The club's plans side by side, with the advantages of the selected one below. */
export function PlanCards({ plans, current, chosen, onChoose }: Props) {
  const advantages = useRef<View>(null);
  return (
    <>
      <View style={{ marginHorizontal: -16 }}>
        <KovSelectableCards
          template="medium"
          initialKey={chosen && planId(chosen)}
          data={plans.map((plan) => ({
            key: planId(plan),
            lead: plan.nomeClubeBeneficio,
            title: { preText: 'R$', text: writeDecimal(plan.valorMensalidade), postText: '/mês' },
            icon: false,
            description: plan.codigoClubeBeneficio === current && 'Seu clube atual',
          }))}
          callback={({ key }) => onChoose(key)}
          accessibilityCallbackTarget={advantages}
        />
      </View>
      {chosen && (
        <View ref={advantages} style={{ gap: 12 }}>
          <Advantages code={chosen.codigoClubeBeneficio} />
        </View>
      )}
    </>
  );
}

export function Advantages({ code }: { code: number }) {
  return (
    <Loaded query={useAdvantages(code)} what="as vantagens deste plano">
      {(advantages) => (
        <CardRows title="O que você ganha">
          {advantages.map(({ textoTituloVantagem, textoVantagem }) => (
            <SimpleLine key={textoTituloVantagem} label={textoTituloVantagem} description={textoVantagem} />
          ))}
        </CardRows>
      )}
    </Loaded>
  );
}
