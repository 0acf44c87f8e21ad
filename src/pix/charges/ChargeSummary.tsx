import { View } from 'react-native';
import { Accordion } from '@/design-system/components/line/Accordion';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details } from '@/journeys/pages/Details';
import { DiscountSchedule } from '../shared/DiscountSchedule';
import { isForCash, kindName, type PixCharge } from './charge';
import { chargeFacts, dueFacts, payerFacts, totalOf } from './facts';

/** How much, and what for. */
export function ChargeHead({ charge, isCentred }: { charge: PixCharge; isCentred?: boolean }) {
  const style = isCentred ? centred : undefined;
  const purpose = charge.name.trim() || (isForCash(charge) && kindName(charge));
  return (
    <View accessible>
      <Title size="display" style={style}>
        {totalOf(charge)}
      </Title>
      {purpose && <Paragraph style={style}>{purpose}</Paragraph>}
    </View>
  );
}
const centred = { textAlign: 'center' } as const;

/** All its terms. */
export const ChargeSummary = ({ charge, end }: { charge: PixCharge; end?: string }) => (
  <>
    <Details details={[...chargeFacts(charge), ...dueFacts(charge), ...(end ? [{ label: 'Expira em', value: end }] : [])]} />
    <DiscountSchedule discounts={charge.discounts} />
    <Details title="Pagador" details={payerFacts(charge.payer)} />
  </>
);

export const ChargeDates = ({ createdOn, end }: { createdOn: string; end?: string }) => (
  <CardRows>
    <Accordion title="Mais informações">
      <SimpleLine label="Criada em" value={createdOn} />
      {end && <SimpleLine label="Expira em" value={end} />}
    </Accordion>
  </CardRows>
);
