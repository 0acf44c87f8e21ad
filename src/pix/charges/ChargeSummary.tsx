/*
 * Draws a charge in three pieces that a screen places separately: the amount with its purpose, the
 * facts about charge and payer, and a folded block of dates. The pieces hold no state; texts and
 * lists of facts come from the helpers in facts, so wording and formatting are changed there.
 */
import { Accordion } from '@/design-system/components/line/Accordion';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { DiscountSchedule } from '@/journeys/amounts/DiscountSchedule';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details, fact } from '@/journeys/pages/Details';
import type { PixCharge } from './charge';
import { chargeFacts, dueFacts, payerFacts, purposeOf, writeTotal } from './facts';

export const ChargeHead = ({ charge }: { charge: PixCharge }) => (
  <AmountHead amount={writeTotal(charge)} text={purposeOf(charge)} />
);

/**
 * The lists of facts are joined into one block, so their order here is the order on screen. A
 * screen that also draws ChargeDates should give the end to one of the two, or "Expira em" appears
 * twice.
 */
export const ChargeSummary = ({ charge, end }: { charge: PixCharge; end?: string }) => (
  <>
    <Details details={[...chargeFacts(charge), ...dueFacts(charge), ...fact('Expira em', end)]} />
    <DiscountSchedule discounts={charge.discounts} />
    <Details title="Pagador" details={payerFacts(charge.payer)} />
  </>
);

/**
 * Without an end, the accordion holds just the creation date.
 */
export const ChargeDates = ({ createdOn, end }: { createdOn: string; end?: string }) => (
  <CardRows>
    <Accordion title="Mais informações">
      <SimpleLine label="Criada em" value={createdOn} />
      {end && <SimpleLine label="Expira em" value={end} />}
    </Accordion>
  </CardRows>
);
