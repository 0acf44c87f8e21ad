/*
 * Shows the carousel in its two forms. Without itemWidth a slide takes almost the whole width and
 * dots follow the scroll position. With itemWidth several slides fit side by side, and there are
 * no dots.
 */
import { View } from 'react-native';
import { photo, Sample } from '../../gallery';
import { Card } from '../card/Card';
import { CardImage } from '../card/CardImage';
import { Caption } from '../text/Caption';
import { Label } from '../text/Label';
import { Carousel } from '.';

/**
 * The first title is much longer than the others, so slides with unequal amounts of text stand
 * next to each other.
 */
const offers = ['Cinema pela metade do preço em todas as salas do Brasil', 'Livros', 'Farmácia'];
const slips = ['Luz', 'Água', 'Gás', 'Internet', 'Escola das crianças'];

const go = () => {};
/**
 * The negative margin lets the carousel reach 16 beyond its parent on both sides.
 */
const wide = { marginHorizontal: -16 };

export default () => (
  <>
    <Sample title="Um de cada vez">
      <View style={wide}>
        <Carousel
          data={offers}
          renderItem={({ item }) => <CardImage title={item} paragraph="Até 31 de dezembro" imageSource={photo} onPress={go} />}
        />
      </View>
    </Sample>
    <Sample title="Vários lado a lado, que andam sozinhos">
      <View style={wide}>
        <Carousel
          autoplay
          itemWidth={115}
          data={slips}
          renderItem={({ item, index }) => (
            <Card onPress={go}>
              <Label>{item}</Label>
              <Caption>{`${index + 5}/01`}</Caption>
            </Card>
          )}
        />
      </View>
    </Sample>
  </>
);
