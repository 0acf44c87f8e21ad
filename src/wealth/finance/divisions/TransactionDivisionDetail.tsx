import { useRef } from 'react';
import { Money, writeMoney } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Button } from '@/design-system/components/press/Button';
import { useBack } from '@/journeys/flow/useBack';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { categoryLook } from '../categories/look';
import { type InRequest, signedCents } from '../entries/entry';
import { MoneyRow } from '../entries/MoneyRow';
import { withSign } from '../entries/texts';
import { type FinanceProps, leave } from '../shared/leave';
import { financeClick } from '../shared/tracking';
import { DivisionScreen, useDivided } from './DivisionScreen';
import { restOf } from './operations';
import { removeDivisions } from './removeDivisions';

type Params = InRequest & { resetStack?: boolean };

/** A divided entry with its parts and the amount that is left. */
export default function TransactionDivisionDetail({ navigation, route }: FinanceProps<Params>) {
  const { resetStack, ...entry } = route.params as Params;
  const query = useDivided(entry);
  const divisions = query.data?.listaDivisao ?? [];
  const rest = query.data ? restOf(query.data) : 0;
  const haveDelete = useRef(false);
  // Without its parts, or after removing one, the screens below may be about something that no longer exists.
  useBack(() => {
    const isOutdated = resetStack || haveDelete.current || (query.data && divisions.length === 0);
    if (isOutdated && navigation.getState().routes.length > 1) navigation.popToTop();
    else leave(navigation);
  });

  const openDetail = (numeroTransacaoInstituicaoParticipante: number, codigoTransacaoInclusao: string) =>
    navigation.push('Details', {
      event: { numeroTransacaoInstituicaoParticipante, codigoTransacaoInclusao },
      fromDivisions: true,
    });

  function add() {
    financeClick('DIVISAO||ADICIONAR_DIVISAO');
    navigation.navigate('TransactionDivision', { ...entry, divisionRest: Money.reais(rest) });
  }

  async function remove() {
    if (await removeDivisions(entry, divisions)) haveDelete.current = true;
  }

  const footer = query.data && (
    <>
      {rest > 0 && <Button label="ADICIONAR DIVISÃO" onPress={add} />}
      {divisions.length > 0 && <Button label="EXCLUIR DIVISÕES" kind="transparent" onPress={() => void remove()} />}
    </>
  );

  return (
    <DivisionScreen title="Dividir" footer={footer}>
      <Loaded query={query}>
        {({ textoDescricaoTransacaoOriginal, valorTransacaoOriginal, codigoNaturezaContabilTransacao: nature }) => (
          <>
            <CardRows>
              <NavigationLine
                label={textoDescricaoTransacaoOriginal}
                value={withSign(signedCents(valorTransacaoOriginal, nature))}
                description={`Resta ${writeMoney(rest)}`}
                onPress={() => openDetail(entry.numeroTransacao, entry.codigoTransacaoInclusao)}
              />
            </CardRows>
            <CardRows title="Divisões" empty={{ iconName: 'banking-spendings', title: 'Este lançamento não tem divisões' }}>
              {divisions.map((division) => (
                <MoneyRow
                  key={division.numeroTransacaoDivisao}
                  {...categoryLook(division.codigoGrupoTransacaoDivisao, division.codigoCorGrupoTransacaoDivisao)}
                  title={division.textoDescricaoTransacaoDivisao}
                  amount={withSign(signedCents(division.valorTransacaoDivisao, nature))}
                  tone={nature === 'C' ? 'credit' : 'debit'}
                  onPress={() => openDetail(division.numeroTransacaoDivisao, 'D')}
                />
              ))}
            </CardRows>
          </>
        )}
      </Loaded>
    </DivisionScreen>
  );
}
