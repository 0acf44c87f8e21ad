/*
 * Gallery samples that show the carousel as rows of cards in several looks and as a month picker.
 * The card samples leave the current item to the carousel. The month sample keeps its own selected
 * index, which marks an item, and scrolls the list through a ref.
 */
import { useRef, useState } from 'react';
import { View } from 'react-native';
import { Sample } from '@/design-system/gallery';
import { getWindowWidth } from '@/design-system/theme';
import { KovText } from '../basics/KovText';
import { KovCarrossel, KovCarrosselTemplates } from './KovCarrossel';
import { PeriodCarouselItem } from './PeriodCarouselItem';

const cards = ['Cartão final 4821', 'Cartão final 1090', 'Cartão virtual final 7735', 'Cartão da Ana'];
/**
 * Listed from December back to January, because `inverted` puts index 0 at the right end. The
 * months then still read in calendar order from left to right.
 */
const months = ['DEZ', 'NOV', 'OUT', 'SET', 'AGO', 'JUL', 'JUN', 'MAI', 'ABR', 'MAR', 'FEV', 'JAN'];

const card = ({ item }: { item: string }) => (
  <View style={{ height: 150, marginRight: 12, padding: 20, borderRadius: 20, backgroundColor: '#0B4A55' }}>
    <KovText style={{ color: '#FFFFFF' }}>{item}</KovText>
  </View>
);

function Months() {
  // Index 2 is OUT. The state is also passed as `firstItem`, but the carousel reads that prop only
  // on its first render, so a later change doesn't move the list.
  const [selected, setSelected] = useState(2);
  const list = useRef<any>(null);
  return (
    <KovCarrossel
      ref={list}
      inverted
      enableSnap={false}
      itemWidth={getWindowWidth() / 4}
      firstItem={selected}
      carouselTemplate={KovCarrosselTemplates.CAROUSEL_TEMPLATE_DEFAULT_NO_PAGINATION}
      data={months}
      renderItem={({ item, index }) => (
        <PeriodCarouselItem
          label={item}
          isSelectedItem={index === selected}
          isOtherPeriod={index === months.length - 1}
          onPress={() => {
            setSelected(index);
            // The state above only redraws the mark, so the list has to be moved separately.
            list.current.snapToItem(index);
          }}
        />
      )}
    />
  );
}

/**
 * In the second sample the entry for adding is index 0. Without `firstItem` the carousel starts at
 * index 1, the first card. The third sample passes 1 without such an entry and so starts with the
 * second card.
 */
export default () => (
  <>
    <Sample title="KovCarrossel">
      <KovCarrossel
        data={cards}
        renderItem={card}
        itemWidth={305}
        activeSlideAlignment="start"
        paginationStyle={{ mode: 'rectangle' }}
      />
    </Sample>
    <Sample title="KovCarrossel, com entrada para adicionar">
      <KovCarrossel data={['Pedir um cartão', ...cards]} renderItem={card} itemWidth={280} showAddSign inactiveSlideScale={0.9} />
    </Sample>
    <Sample title="KovCarrossel, visual mais novo">
      <KovCarrossel is35Style autoplay data={cards} renderItem={card} itemWidth={320} firstItem={1} />
    </Sample>
    <Sample title="Meses">
      <Months />
    </Sample>
  </>
);
