import { type ReactNode, useState } from 'react';
import type { Navigation } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { inReais, writeMoney } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import { Caption } from '@/design-system/components/text/Caption';
import { toggleChoice } from '@/design-system/selection';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import type { CreditLine } from '../lines/line';
import { traitsOf } from '../lines/registry';
import { CheckLine } from '../shared/CheckLine';
import { CreditPage } from '../shared/CreditPage';
import { trackingOf } from '../shared/events';
import { convertNumberOperation, formatStringToPercent as percent } from '../shared/format';
import { listRenegotiable, listRenewable } from './operations';
import { balanceOf, instalmentOf, totalsOf } from './totals';

interface Props {
  navigation: Navigation;
  line: CreditLine;
  parcelSelected?: string;
  /** Shown above the loans. */
  children: ReactNode;
}

export const NothingToRenew = () => (
  <Message
    iconName="ui-update"
    title="Nenhum empréstimo para renovar"
    text="Quando um empréstimo seu puder ser renovado, ele aparece aqui."
  />
);

/** The loans that a new loan on this line can pay off. */
export function ContractChoice({ navigation, line, parcelSelected, children }: Props) {
  const { codigoLinhaCredito } = line;
  const list = traitsOf(line).isForNonHolders ? listRenewable : listRenegotiable;
  const query = useAnswer(list, { codigoLinhaCredito });
  const [marked, setMarked] = useState<ReadonlySet<string>>(new Set(parcelSelected ? [parcelSelected] : []));
  const { listaOperacaoRenegociado: operations = [], valorMargemConsignavel: margin } = query.data ?? {};
  const numbers = operations.map(({ numeroContratoOperacao }) => numeroContratoOperacao);
  const chosen = operations.filter((_, place) => marked.has(numbers[place]));
  const areAll = chosen.length === operations.length;
  const { balanceSum, installmentsSum } = totalsOf(chosen, margin);
  const proceed = () => navigation.navigate('RenewalAmount', { line, chosen, ...trackingOf(codigoLinhaCredito) });

  return (
    <CreditPage
      heading="Renovação"
      title="O que você quer renovar?"
      text="Um novo empréstimo quita os que você marcar."
      footer={operations.length > 0 && <Button label="Continuar" disabled={chosen.length === 0} onPress={proceed} />}
    >
      {children}
      <Loaded query={query} listIn={() => operations} empty={<NothingToRenew />}>
        {() => null}
      </Loaded>
      {operations.length > 1 && (
        <LinkNavigation
          label={areAll ? 'Desmarcar todos' : 'Marcar todos'}
          onPress={() => setMarked(new Set(areAll ? [] : numbers))}
        />
      )}
      <CardRows>
        {operations.map((operation, place) => (
          <CheckLine
            key={numbers[place]}
            testID={`form_${convertNumberOperation(numbers[place])}`}
            label={`Contrato ${convertNumberOperation(numbers[place])}`}
            value={inReais(operation.valorSolicitado)}
            isChecked={marked.has(numbers[place])}
            onPress={() => setMarked(toggleChoice(marked, numbers[place], { multiple: true }))}
          >
            <Caption>{`Juros: ${percent(operation.percentualJuroMensal)} ao mês`}</Caption>
            <Caption>{`Parcela: ${writeMoney(instalmentOf(operation))}`}</Caption>
            <Caption>{`Saldo devedor: ${writeMoney(balanceOf(operation))}`}</Caption>
          </CheckLine>
        ))}
      </CardRows>
      {operations.length > 0 && (
        <Details
          title={margin ? 'Totais, com a margem livre' : 'Totais'}
          details={[
            ...fact('Margem livre', Boolean(margin) && inReais(margin)),
            ...fact('Saldo', writeMoney(balanceSum)),
            ...fact('Parcelas por mês', writeMoney(installmentsSum)),
          ]}
        />
      )}
    </CreditPage>
  );
}
