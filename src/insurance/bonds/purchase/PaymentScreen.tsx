import { useQuery } from '@tanstack/react-query';
import { queryClient } from '@/core/query';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { useReais } from '@/journeys/amounts/amounts';
import { tellInSheet } from '@/journeys/asking/tellInSheet';
import { DayPicker } from '@/journeys/day/DayPicker';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { BALANCE_TYPES, describeSource, type PaymentSource, sourceId, useSources } from '@/journeys/source';
import { listarContasCaptalizacao, listarTipoPagamento } from '../operations';
import { CapFlow } from './flow';
import { needsDay, paymentCodeOf } from './payment';

async function loadWays(cpf: string) {
  const [ways, { listaCartao = [] }] = await Promise.all([listarTipoPagamento(), listarContasCaptalizacao({ cpf })]);
  const cards = listaCartao.map(
    ({ identificador, nome, final }): PaymentSource => ({
      kind: BALANCE_TYPES.CARTAO_CREDITO,
      name: nome,
      terms: 'Entra na fatura',
      card: { id: identificador, ending: final },
    }),
  );
  return { ...ways, cards };
}

const tell = (text: string) => tellInSheet({ id: 'info', icon: 'ui-information', title: 'Atenção', text });

export default function PaymentScreen(props: FlowProps) {
  const { draft, change, next } = useFlow(CapFlow, props);
  const ways = useQuery({ queryKey: ['bond payment'], queryFn: () => loadWays(draft.sale.cpf), gcTime: 0 }, queryClient);
  const accounts = useSources();
  const reais = useReais();

  function goOn() {
    if (!draft.source) return tell('Favor selecione uma forma pagamento.');
    if (needsDay(draft) && !draft.day) return tell('Escolha o dia do débito.');
    void next();
  }

  return (
    <ScreenContainer
      header={<NavbarHeader title="Pagamento" />}
      footer={ways.data && <Button label="Continuar" width="auto" onPress={goOn} />}
    >
      <Loaded query={ways}>
        {({ listaFormaPagamento, listaDiaDebito, cards }) => {
          const sources = [...accounts, ...cards].filter((source) => listaFormaPagamento.includes(paymentCodeOf(source)));
          if (sources.length === 0) return <Message iconName="wallet" title="Nenhuma forma de pagamento está disponível agora" />;
          return (
            <>
              <RadioButtonGroup
                label="Como quer pagar?"
                options={sources.map((source) => ({ id: sourceId(source), ...describeSource(source, reais) }))}
                selectedId={draft.source && sourceId(draft.source)}
                onSelect={(id) => change({ source: sources.find((source) => sourceId(source) === id) })}
              />
              {needsDay(draft) && (
                <DayPicker
                  label="Dia do débito"
                  hint="A primeira parcela é paga hoje."
                  days={listaDiaDebito}
                  value={draft.day}
                  onChange={(day) => change({ day })}
                />
              )}
            </>
          );
        }}
      </Loaded>
    </ScreenContainer>
  );
}
