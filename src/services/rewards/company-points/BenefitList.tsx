/*
 * Lets the company choose a benefit and, if it has several items, one of them. State holds only
 * the codes, and each render looks up the matching benefit and item in the query's data. The
 * button reloads the benefits and the points together, then hands the reloaded benefit and balance
 * to redeem.
 */
import { useState } from 'react';
import { KovError } from '@/core/errors';
import type { ScreenProps } from '@/core/navigation';
import { inReais } from '@/core/text';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Loaded } from '@/journeys/pages/Loaded';
import { writePoints } from '@/journeys/source';
import { run } from '@/journeys/task/run';
import { type CompanyBenefit, consultarPontos } from './operations';
import { findBenefit, redeem, useBenefits } from './programme';

/**
 * A benefit for 4000 points with one item reads "4.000 pontos · Combustível no Posto Trevo".
 * Without items, only the price is left.
 */
const describe = ({ quantidadeMinimoPontoResgate, beneficios = [] }: CompanyBenefit) =>
  [writePoints(quantidadeMinimoPontoResgate), ...beneficios.map(({ nomeBeneficio }) => nomeBeneficio)].join(' · ');

/** What the company can get for its points. */
export default function BenefitList({ navigation }: ScreenProps) {
  const query = useBenefits();
  const [code, setCode] = useState<string>();
  const [itemCode, setItemCode] = useState<string>();
  const chosen = findBenefit(query.data, code);
  const items = chosen?.beneficios ?? [];
  // A single item counts as chosen without being asked for, so the second group appears only from
  // two items on. A benefit without items leaves this undefined, and the button doesn't wait for
  // it.
  const item = items.length === 1 ? items[0] : items.find(({ codigoBeneficio }) => String(codigoBeneficio) === itemCode);

  /** Reloads first, because prices may have changed. */
  async function goOn() {
    // The task returns a function instead of calling redeem itself, so redeem starts only after
    // run has resolved. If run yields nothing, the company stays here with its choice intact.
    const open = await run(async () => {
      const [{ data, error }, points] = await Promise.all([query.refetch(), consultarPontos()]);
      // A failed reload arrives as a value, not as a rejection. Without this throw, the code would
      // go on with whatever data came along with the error.
      if (error) throw error;
      const benefit = findBenefit(data, code);
      if (!benefit) throw new KovError('Este benefício terminou. Escolha outro.', { nothingDone: true });
      return () => redeem(benefit, points, navigation, item);
    });
    open?.();
  }

  return (
    <ScreenContainer
      header="Trocar por benefícios"
      footer={
        query.data?.length ? (
          <Button label="Continuar" disabled={!chosen || (items.length > 0 && !item)} onPress={() => void goOn()} />
        ) : undefined
      }
    >
      <Loaded
        query={query}
        empty={{
          iconName: 'rewards-gift',
          title: 'Nenhum benefício agora',
          text: 'Os pontos continuam guardados. Volte em breve.',
        }}
      >
        {(benefits) => (
          <>
            <RadioButtonGroup
              label="O que a empresa quer?"
              options={benefits.map((benefit) => ({
                id: String(benefit.codigoBeneficioPessoaJuridica),
                label: `Vale de ${inReais(benefit.valorBeneficioPessoaJuridica)}`,
                description: describe(benefit),
              }))}
              selectedId={code}
              onSelect={(id) => {
                setCode(id);
                // Items belong to one benefit, so the earlier choice must not carry over, for
                // example where another benefit uses the same item code.
                setItemCode(undefined);
              }}
            />
            {items.length > 1 && (
              <RadioButtonGroup
                key={code}
                label="Escolha um"
                options={items.map(({ codigoBeneficio, nomeBeneficio }) => ({
                  id: String(codigoBeneficio),
                  label: nomeBeneficio,
                }))}
                selectedId={item && String(item.codigoBeneficio)}
                onSelect={setItemCode}
              />
            )}
          </>
        )}
      </Loaded>
    </ScreenContainer>
  );
}
