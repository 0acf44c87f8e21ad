/*
 * Shows the money of a simulated plan as a chart and, below it, as lists of investments. byClass
 * and byRisk turn the plan into groups of the same shape, so the chart and the lists draw either
 * one without knowing which view is on. The chosen view is the state here; the groups are worked
 * out again at each render. Pressing an investment pushes its description scene with the plan's
 * level as the asset.
 */
import { useState } from 'react';
import type { Navigation } from '@/core/navigation';
import { inReais, Money, writeMoney } from '@/core/text';
import { Card } from '@/design-system/components/card/Card';
import { SelectButtons } from '@/design-system/components/choice/SelectButtons';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { writePercent } from '@/journeys/amounts/writePercent';
import { ShareChart } from '@/journeys/charts/ShareChart';
import { sharesOf } from '@/journeys/charts/shares';
import { CardRows } from '@/journeys/pages/CardRows';
import { useClassColors } from '../shared/useClassColors';
import { sortProductsByClass, sortProductsByRisk } from './groups';
import type { Simulation } from './simulation';

const VIEWS = [
  { id: 'class', label: 'Por classe' },
  { id: 'risk', label: 'Por risco' },
];

/**
 * levels[0] exists because the class names come from the levels themselves, so no class is empty.
 * Amounts become cents before the sum, which avoids rounding errors of fractions: 0.1 and 0.2
 * reais add up to exactly 30 cents.
 */
const byClass = ({ listaNivel }: Simulation['plan'], colorOf: (code: number) => string | undefined) =>
  sortProductsByClass(listaNivel).map(({ className, productsByClass: levels }) => ({
    name: className,
    color: colorOf(levels[0].codigoClasse),
    value: Money.sum(levels.map((level) => Money.cents(level.valorSugestaoAplicacaoAtivo))),
    levels,
  }));

/**
 * The value is the total that the plan gives for the risk, not a sum of the levels. A risk that no
 * level refers to therefore still gets a group, with an empty list.
 */
const byRisk = (plan: Simulation['plan']) =>
  sortProductsByRisk(plan).map((risk) => ({
    name: risk.riskName,
    color: risk.riskColor,
    value: Money.cents(risk.value),
    levels: risk.productsByRisk,
  }));

/** How the plan divides the money. */
export function Distribution({ simulation: { plan, profile }, navigation }: { simulation: Simulation; navigation: Navigation }) {
  const [view, setView] = useState('class');
  const colorOf = useClassColors();
  // Without risks in the plan the buttons aren't drawn, so the view stays on 'class'.
  const groups = view === 'class' ? byClass(plan, colorOf) : byRisk(plan);
  return (
    <>
      {plan.listaRiscoPlano.length > 0 && (
        <SelectButtons
          accessibilityLabel="Como agrupar"
          options={VIEWS}
          checkedIds={new Set([view])}
          onSelect={([chosen]) => chosen && setView(chosen)}
        />
      )}
      <Card>
        <ShareChart title={`Perfil ${profile.textoDescricaoPerfil}`} shares={sharesOf(groups)} write={writeMoney} />
      </Card>
      {groups.map(({ name, levels }) => (
        <CardRows key={name} title={name}>
          {levels.map((level) => (
            <NavigationLine
              key={level.codigoAtivoFinanceiro}
              label={level.nomeAtivoFinanceiro}
              description={`${inReais(level.valorSugestaoAplicacaoAtivo)} · ${writePercent(level.percenteOverTotal, 1)}`}
              onPress={() => navigation.push('AssetDescriptionScene', { asset: level })}
            />
          ))}
        </CardRows>
      ))}
    </>
  );
}
