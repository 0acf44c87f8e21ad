import { type Cents, Money, writeMoney } from '@/core/text';
import { onlyDigits } from '@/core/text/characters';
import { Card } from '@/design-system/components/card/Card';
import { Switch } from '@/design-system/components/choice/Switch';
import { TextField } from '@/design-system/components/field/TextField';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import { Caption } from '@/design-system/components/text/Caption';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { useReais } from '@/journeys/amounts/amounts';
import { writePercent } from '@/journeys/amounts/writePercent';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details } from '@/journeys/pages/Details';
import type { PensionFund } from '../shared/operations';
import type { Slice } from '../shared/plan';
import { averagesOf, type Distribution, getRiskName, getTafValue, partsOf, percentageLeft } from './distribution';

interface Props {
  /** In cents. */
  amount: Cents;
  funds: PensionFund[];
  /** The current balances of the funds, if the amount is added to them. */
  balances?: Slice[];
  suggestion: Distribution;
  /** The customer's own distribution. Without it, the suggested one is used. */
  own?: Distribution;
  /** The screen compares the distribution itself, so the funds' averages would contradict it. */
  isCompared?: boolean;
  onChange(own?: Distribution): void;
}

const FUND = { gap: 8 };

/** For the screen's footer, so that it stays in view while the customer fills in a long list of funds. */
export function PercentageLeft({ own }: Pick<Props, 'own'>) {
  if (!own) return null;
  const left = percentageLeft(own);
  return <SimpleLine label={left < 0 ? 'Porcentagem a mais' : 'Porcentagem a distribuir'} value={`${Math.abs(left)}%`} />;
}

/** Distributes an amount over the funds, as suggested or as entered by the customer. */
export function DistributionEditor({ amount, funds, balances, suggestion, own, isCompared, onChange }: Props) {
  const distribution = own ?? suggestion;
  const parts = partsOf(amount, funds, distribution);
  const { taf, rentability } = averagesOf(funds, distribution);
  const write = useReais();

  function drawFund(fund: PensionFund, place: number) {
    const { id, textoNomeInvestimento: name } = fund;
    const share = distribution[id] ?? 0;
    if (!own && share === 0) return null;
    const held = balances?.find((slice) => slice.id === id)?.value ?? 0;
    // A fund of which only the name is known isn't free of charge.
    const figures = [getRiskName(fund), fund.numeroTarifa !== undefined && `TAF ${getTafValue(fund)}`];
    return (
      <Card key={id} testID={`fundCell${id}`} contentStyle={FUND}>
        <Title size="small">{name}</Title>
        <Caption>{`${figures.filter(Boolean).join(' · ')}\nRentabilidade 12 meses: ${writePercent(fund.valorRentabilidadeDozeMeses)}`}</Caption>
        {own && (
          <TextField
            name={`fund${id}`}
            testID={`amountToDistribute${id}`}
            label="% a distribuir"
            accessibilityLabel={`% a distribuir em ${name}`}
            type="digits"
            maxLength={3}
            placeholder="0"
            value={share ? String(share) : ''}
            onChangeText={(text) => onChange({ ...own, [id]: Number(onlyDigits(text)) })}
          />
        )}
        <Paragraph>{`${share}% · ${writeMoney(parts[place])}`}</Paragraph>
        {balances && <Caption>{`Novo total no fundo: ${write(Money.sum([held, parts[place]]))}`}</Caption>}
      </Card>
    );
  }

  return (
    <>
      <CardRows>
        <Switch
          label="Distribuir do meu jeito"
          value={Boolean(own)}
          onValueChange={(isOwn) => onChange(isOwn ? suggestion : undefined)}
        />
      </CardRows>
      {funds.map(drawFund)}
      {own && <LinkNavigation label="Voltar à sugestão" onPress={() => onChange(suggestion)} />}
      {!isCompared && percentageLeft(distribution) < 100 && (
        <Details
          title="MÉDIA"
          details={[
            { label: 'TAF média', value: writePercent(taf) },
            { label: 'Rentabilidade média', value: writePercent(rentability) },
          ]}
        />
      )}
    </>
  );
}
