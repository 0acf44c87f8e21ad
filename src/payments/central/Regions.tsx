import { useWindowDimensions } from 'react-native';
import { CardIcon } from '@/design-system/components/card/CardIcon';
import { Carousel } from '@/design-system/components/carousel/Carousel';
import { Accordion } from '@/design-system/components/line/Accordion';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { bankIcon } from '@/design-system/icons/bankIcon';
import { useTokens } from '@/design-system/theme';
import { CardRows } from '@/journeys/pages/CardRows';
import { type HomeData, type RegionItem, regionID } from './home-data';
import { type Control, useOffered } from './presses';

interface Props {
  control: Control;
  home: HomeData;
}

export function BillCalendar({ control, home }: Props) {
  const { SizeSpaceRegular } = useTokens();
  const { fontScale } = useWindowDimensions();
  return (
    <>
      <SectionHeading>Agenda de boletos</SectionHeading>
      <Paragraph size="small" soft>
        Gerencie todos os boletos cadastrados em seu CPF em um só lugar.
      </Paragraph>
      <Carousel
        data={useOffered(home.installment)}
        itemWidth={115 * fontScale}
        autoplay={false}
        style={{ marginHorizontal: -SizeSpaceRegular }}
        renderItem={({ item: { id, description, icon, screen } }) => (
          <CardIcon
            iconName={bankIcon(icon, 'calendar')}
            label={description}
            accessibilityLabel={description}
            onPress={() => void control.onRegionItemPress(screen, regionID.installment, id)}
          />
        )}
      />
    </>
  );
}

const rowsOf = (items: RegionItem[], region: string, control: Control) =>
  items.map(({ id, description, icon, screen }) => (
    <NavigationLine
      key={id}
      label={description}
      prefixIconProps={icon ? { name: bankIcon(icon, 'ui-bullet') } : undefined}
      onPress={() => void control.onRegionItemPress(screen, region, id)}
    />
  ));

export function AutomaticDebit({ control, home: { automaticDebit } }: Props) {
  const more = useOffered(automaticDebit.more);
  return (
    <CardRows title={automaticDebit.title}>
      {rowsOf(useOffered(automaticDebit.items), regionID.automaticDebit, control)}
      {more.length > 0 && (
        <Accordion title={automaticDebit.moreTitle}>{rowsOf(more, regionID.automaticDebit, control)}</Accordion>
      )}
    </CardRows>
  );
}

export const PaymentManagement = ({ control, home: { payment } }: Props) => (
  <CardRows title={payment.title}>{rowsOf(useOffered(payment.items), regionID.payment, control)}</CardRows>
);
