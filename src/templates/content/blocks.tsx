// Blocks that are used by pages of content and by item lists.
import { View } from 'react-native';
import { Card } from '@/design-system/components/card/Card';
import { Carousel, type SlideProps } from '@/design-system/components/carousel/Carousel';
import { Image } from '@/design-system/components/icon/Image';
import { Accordion } from '@/design-system/components/line/Accordion';
import { Caption } from '@/design-system/components/text/Caption';
import { Label } from '@/design-system/components/text/Label';
import { Timeline } from '@/design-system/components/timeline/Timeline';
import { createStyles, useStyles } from '@/design-system/theme';
import { CardRows } from '@/journeys/pages/CardRows';
import { KovText } from '@/ui-kit/basics/KovText';
import { useBindAction } from '../actions/screen';
import type { Params } from '../description/configuration';
import { asText, recordsOf } from '../description/reading';
import { InlineMessage } from '../frame/InlineMessage';
import { Heading } from '../frame/ScreenHead';
import type { ItemProps } from '../items/Items';
import { smallTypes, sourceOf } from '../items/small';

/** The carousel has its own padding. */
const toTheEdges = { marginHorizontal: -16 };
/**
 * Width divided by height: a slide that is 328 wide becomes 120 high, and one that is 656 wide
 * becomes 240 high.
 */
const SLIDE_RATIO = 328 / 120;

function Pictures({ item: { carouselImages } }: ItemProps) {
  // Entries for which `sourceOf` finds no source are removed first, so they don't leave empty
  // slides. If none remain, the component returns false and React draws nothing.
  const images: any[] = Array.isArray(carouselImages) ? carouselImages.filter(sourceOf) : [];
  return images.length > 0 && <Carousel style={toTheEdges} data={images} renderItem={({ item }) => <Slide image={item} />} />;
}

/** `image` is an address, or `{ uri, accessibilityLabel, action }`. */
function Slide({ image, ...slide }: { image: any } & SlideProps) {
  // The width comes with the slide's props, and the height follows from it. Without a width, the
  // picture has the size 0 by 0.
  const { width = 0 } = slide;
  const styles = useStyles(BlockStyles);
  // If `image` is just an address, looking up a member of the text gives undefined, so the slide
  // has neither a label nor an action.
  const label = asText(image.accessibilityLabel);
  return (
    <Card {...slide} accessibilityLabel={label} onPress={useBindAction()(image.action)} contentStyle={styles.slide}>
      <Image source={sourceOf(image)} width={width} height={width / SLIDE_RATIO} resizeMode="cover" />
    </Card>
  );
}

const Markup = ({ item }: ItemProps) => (
  <KovText secondary convertHtml>
    {asText(item.text)}
  </KovText>
);

/**
 * Not part of `blockTypes`, because the two kinds of pages register it under different names:
 * `accordion` in `contentTypes` and `extraInformation` in `itemTypes`.
 */
export const Folded = ({ item }: ItemProps) => (
  <CardRows>
    <Accordion title={item.title}>
      <Markup item={item} />
    </Accordion>
  </CardRows>
);

/**
 * The title is compared with a ternary because an empty text directly inside a `View` is an error
 * in React Native.
 */
function TitledText({ item }: ItemProps) {
  const styles = useStyles(BlockStyles);
  return (
    <View style={styles.texts}>
      {item.title ? <Label>{item.title}</Label> : null}
      <Markup item={item} />
    </View>
  );
}

const Small = ({ item }: ItemProps) => <Caption soft>{item.text}</Caption>;

/** Events from top to bottom, each with up to two further texts and a link. Events without a title are left out. */
function Events({ item }: ItemProps) {
  // The hook is called once here, and the function it returns is used for each event. Calling the
  // hook in the loop would tie the number of hooks to the number of events.
  const bind = useBindAction();
  const events = recordsOf<Params>(item.items).flatMap(({ title, auxiliarLines, linkNavigation }) => {
    // `auxiliarLines` may be one text or a list. "a" gives just `info`, ["a", "b", "c"] gives
    // `info` "a" and `paragraph` "b", and "c" is ignored.
    const [info, paragraph] = [auxiliarLines].flat().map(asText);
    const [label, link] = [title, linkNavigation?.label].map(asText);
    // A link needs a text. Without one it's left out, even if there is an action.
    const linkNavigationProps = link ? { label: link, onPress: bind(linkNavigation.action) } : undefined;
    // The empty list makes `flatMap` drop the event, so `events` contains just those with a title.
    return label ? { label, info, paragraph, linkNavigationProps } : [];
  });
  return (
    events.length > 0 && (
      <Card>
        <Timeline timelineItems={events} />
      </Card>
    )
  );
}

/**
 * Both `contentTypes` and `itemTypes` start with these entries, so a block added here is available
 * on both kinds of pages. Either table can replace one by using the same key after the spread.
 */
export const blockTypes = {
  ...smallTypes,
  title: Heading,
  carousel: Pictures,
  caption: Small,
  textField: TitledText,
  infoBox: InlineMessage,
  timeline: Events,
};

/**
 * The picture fills the slide without padding, and `overflow` cuts it off at the rounded corners.
 */
const BlockStyles = createStyles((tokens) => ({
  slide: { padding: 0, overflow: 'hidden', borderRadius: tokens.SizeBorderRadiusLarge },
  texts: { gap: tokens.SizeSpaceXsmall },
}));
