import { track } from '@/core/analytics';
import { AuthorizedBundleNavigation } from '@/core/authorisation';
import { BUNDLES, clientText } from '@/core/bundles';
import { type Navigation, screenRecord } from '@/core/navigation';
import { open } from '@/core/open';
import { Money } from '@/core/text';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import { useAmountsShown, useReais } from '@/journeys/amounts/amounts';
import { useCanOpen } from '@/journeys/entries';
import type { WidgetViewProps } from '@/journeys/widget';
import { KovSimpleItem } from '@/ui-kit/row/KovSimpleItem';

import type { BillGroup } from './operations';

/** The calendar of bills that were issued to the company's CNPJ (DDA). */
const target = 'BillSchedule';
const targetBundle = BUNDLES.PREVIDENCIA;
const scheduleOf = (tipo?: BillGroup['tipo']) => ({ ...screenRecord(target, { tipo }), targetBundle, checkAuthorization: true });

/** Lets the company register for DDA, so that its bills are found automatically. */
function openAccession({ navigate }: Navigation) {
  track({ category: 'HOMEPJ', action: 'CLICK', name: 'HOMEPJ||ACESSA_ADESAO_DDA' });
  const params = { currentClient: clientText(), screen: 'AccessionScreen', route: target };
  void AuthorizedBundleNavigation.navigateBundle(targetBundle, target, { screen: target, params }, navigate);
}

/** The card already has a padding. */
const onCard = (isLast: boolean) => ({ paddingHorizontal: 0, ...(isLast && { paddingBottom: 0 }) });

/** The bills that a company has to pay soon. Companies that aren't registered for DDA see how to join. */
export function BillSchedule({ data, navigation }: WidgetViewProps<BillGroup[]>) {
  const reais = useReais();
  const isShown = useAmountsShown(); // otherwise the colour would show which bills exist
  const canSee = useCanOpen(scheduleOf());
  return (
    <>
      {data.map(({ titulo, valor, acessibilidade, tipo }, index) => {
        const cents = Money.cents(valor);
        const amount = cents === undefined ? (valor ?? 'Indisponível agora') : reais(cents);
        return (
          <KovSimpleItem
            key={tipo}
            title={titulo}
            accessibilityLabel={isShown ? acessibilidade : undefined} // it may contain the amount
            titleLineConfig={{ rightValue: amount, rightColor: cents && isShown ? 'warning' : 'default' }}
            separator={index < data.length - 1}
            enabledChevron={canSee}
            onPress={canSee ? () => void open(scheduleOf(tipo), navigation) : undefined}
            style={onCard(index === data.length - 1)}
          />
        );
      })}
      {canSee && data.length === 0 && (
        <LinkNavigation label="Receber boletos pelo DDA" onPress={() => openAccession(navigation)} />
      )}
    </>
  );
}
