/*
 * Lists the customer's quotas as cards with their credit, state and progress, and opens the one
 * that is pressed. The page also leads to a new quota and, when `hasLetter` holds for at least one
 * quota, to paying a supplier. The button for a new quota appears once there is data or an error,
 * so a failed list doesn't block it.
 */
import { withSlashes } from '@/core/date';
import type { ScreenProps } from '@/core/navigation';
import { inReais } from '@/core/text';
import { Illustration } from '@/design-system/components/icon/Illustration';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Button } from '@/design-system/components/press/Button';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { DueCard } from '@/journeys/lists/DueCard';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { CreditPage } from '../../shared/CreditPage';
import { ConsortiumTexts as Texts } from '../constants';
import { useQuotas } from '../queries';
import type { Quota } from '../records';
import { assetName, describeQuota } from './quota';
import { hasLetter, openFor, quotaState } from './states';

/**
 * Quotas with a letter of credit show no assembly date; the others get it on a second line.
 */
const describe = (quota: Quota) =>
  quota.numeroAutorizacaoFaturamento
    ? describeQuota(quota)
    : `${describeQuota(quota)}\nPróxima assembleia em ${withSlashes(quota.dataProximaAssembleia)}`;

/**
 * Nothing is due once no instalments are left. Otherwise `percent` is the paid share of paid plus
 * owed: R$ 3.000,00 paid and R$ 9.000,00 owed make 25. The date is cut to its first five
 * characters, and `filter(Boolean)` drops it if it is empty, so that the label reads just
 * "Próxima".
 */
const dueOf = ({ valorPago, valorSaldoDevedor, quantidadeParcelaRestante: left, dataProximaParcela, valorParcela }: Quota) =>
  left > 0
    ? {
        percent: (100 * valorPago) / (valorPago + valorSaldoDevedor),
        done: left > 1 ? `faltam ${left} parcelas` : 'falta 1 parcela',
        label: ['Próxima', withSlashes(dataProximaParcela?.slice(0, 5))].filter(Boolean).join(' '),
        value: inReais(valorParcela),
      }
    : undefined;

export default function ConsortiumQuotas({ navigation }: ScreenProps) {
  const query = useQuotas();
  return (
    <CreditPage
      heading={Texts.HEADING}
      footer={
        (query.data || query.error) && <Button label="Contratar nova cota" onPress={() => navigation.navigate('Segments')} />
      }
    >
      <Loaded
        query={query}
        empty={{
          picture: <Illustration illustration="no-quotas" size="small" />,
          title: 'Você ainda não tem cotas',
          text: 'Escolha o que quer comprar e pague em parcelas, sem juros. A carta de crédito vem por sorteio ou lance.',
        }}
      >
        {(quotas) => (
          <>
            <SectionHeading>Suas cotas</SectionHeading>
            {quotas.map((quota) => (
              <DueCard
                key={describeQuota(quota)}
                title={assetName(quota)}
                amount={inReais(quota.valorBem)}
                text="de crédito"
                note={describe(quota)}
                due={dueOf(quota)}
                state={quotaState(quota.codigoEstadoCota)}
                onPress={() => openFor('ConsortiumQuota')({ quota, navigation })}
              />
            ))}
            {quotas.some(hasLetter) && (
              <CardRows title="Carta de crédito">
                <NavigationLine
                  label="Pagar um fornecedor"
                  description="O banco paga o vendedor do seu bem"
                  prefixIconProps={{ name: 'banking-money-send' }}
                  onPress={() => navigation.navigate('CreditLetterMenu')}
                />
              </CardRows>
            )}
          </>
        )}
      </Loaded>
    </CreditPage>
  );
}
