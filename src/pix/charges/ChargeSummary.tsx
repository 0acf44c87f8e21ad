import { Accordion } from '@/design-system/components/line/Accordion';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { DiscountSchedule } from '@/journeys/amounts/DiscountSchedule';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details, fact } from '@/journeys/pages/Details';
import { isForCash, kindName, type PixCharge } from './charge';
import { chargeFacts, dueFacts, payerFacts, totalOf } from './facts';

export const ChargeHead = ({ charge, isCentred }: { charge: PixCharge; isCentred?: boolean }) => (
  <AmountHead
    amount={totalOf(charge)}
    text={charge.name.trim() || (isForCash(charge) && kindName(charge))}
    isCentred={isCentred}
  />
);

export const ChargeSummary = ({ charge, end }: { charge: PixCharge; end?: string }) => (
  <>
    <Details details={[...chargeFacts(charge), ...dueFacts(charge), ...fact('Expira em', end)]} />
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
