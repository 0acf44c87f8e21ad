import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, type NativeScrollEvent, type NativeSyntheticEvent, type View } from 'react-native';
import type { Navigation } from '@/core/navigation';
import { renewAnswers } from '@/core/query';
import { NavbarHeader, type NavbarHeaderPropsTypes } from '@/design-system/components/bar/NavbarHeader';
import { useSafeFrame } from '@/design-system/components/screen/insets';
import { createStyles, useStyles } from '@/design-system/theme';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { usePullDown } from '@/journeys/pages/usePullDown';
import { halvesSeen, useWidgetData, WidgetPlace } from '@/journeys/widget';
import { Shape } from './looks';
import type { Section } from './section';

interface Props {
  header: NavbarHeaderPropsTypes;
  /** Undefined until the list of sections has loaded. */
  sections?: Section[];
  navigation: Navigation;
  /** Shown above the sections. */
  children?: ReactNode;
  /** Always visible below the sections. `failure` is set if some of them couldn't be loaded. */
  footer?(failure?: Failure): ReactNode;
  /** Replaces all sections if one of them has failed for a reason that concerns the whole screen. */
  instead?(error: Error): ReactNode;
}

/** A screen with sections that load when the customer scrolls to them. Each can fail on its own. */
export function Storefront({ header, sections, navigation, children, footer, instead }: Props) {
  const styles = useStyles(StorefrontStyles);
  const { height } = useSafeFrame();
  const [scrolled] = useState(() => new Animated.Value(0));
  const [halves, setHalves] = useState(2);
  const [seen, setSeen] = useState<string[]>([]);
  const [contentHeight, setContentHeight] = useState(0);
  const [failed, setFailed] = useState<Record<string, Failure | undefined>>({});

  function look(event: NativeSyntheticEvent<NativeScrollEvent>) {
    scrolled.setValue(event.nativeEvent.contentOffset.y);
    // Not in the function below: React may call that later, when a phone's event is already empty.
    const now = halvesSeen(event);
    setHalves((before) => Math.max(before, now));
  }
  const failures = Object.values(failed).filter((failure) => failure !== undefined);
  const reason = instead && failures.map(({ error }) => instead(error)).find(Boolean);
  const failure = failures.length > 0 && {
    error: failures[0].error,
    refetch: () => Promise.all(failures.map(({ refetch }) => refetch())),
  };
  const isTurn = ({ id, loads }: Section) =>
    loads === 'at once' || seen.includes(id) || (typeof loads === 'object' && seen.includes(loads.with));

  return (
    <ListScreen header={<NavbarHeader {...header} scrollAxisY={scrolled} />} footer={footer?.((!reason && failure) || undefined)}>
      <Animated.ScrollView
        keyboardShouldPersistTaps="handled"
        focusable
        scrollEventThrottle={16}
        onScroll={look}
        onContentSizeChange={(_, height) => setContentHeight(height)}
        refreshControl={usePullDown(renewAnswers)}
        contentContainerStyle={styles.content}
      >
        {children}
        {!sections && <Shape look="banners" />}
        {reason ||
          sections
            ?.filter(({ available }) => available?.() !== false)
            .map((section) => (
              <Place
                key={section.id}
                section={section}
                isTurn={isTurn(section)}
                contentHeight={contentHeight}
                seenUntil={(halves * height) / 2}
                onSeen={(id) => setSeen((before) => [...before, id])}
                onFailure={(id, failure) => setFailed((before) => ({ ...before, [id]: failure }))}
                navigation={navigation}
              />
            ))}
      </Animated.ScrollView>
    </ListScreen>
  );
}

interface Failure {
  error: Error;
  refetch(): unknown;
}

interface PlaceProps {
  section: Section;
  isTurn: boolean;
  /** The height of the content. If it changes, the section may have moved. */
  contentHeight: number;
  seenUntil: number;
  onSeen(id: string): void;
  /** `failure` is undefined once the section has loaded. */
  onFailure(id: string, failure?: Failure): void;
  navigation: Navigation;
}

function Place({ section, isTurn, contentHeight, seenUntil, onSeen, onFailure, navigation }: PlaceProps) {
  const [top, setTop] = useState(Number.POSITIVE_INFINITY);
  const place = useRef<View>(null);
  const isSeen = top < seenUntil;
  // biome-ignore lint/correctness/useExhaustiveDependencies: views get no event if only their position changes
  useEffect(() => {
    if (!isSeen) place.current?.measure((_, y) => setTop(y));
  }, [contentHeight]);
  const query = useWidgetData(section, isTurn);
  const { refetch } = query;
  const error = query.isFetching ? null : query.error;
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs only if the state changes, not the listener
  useEffect(() => onFailure(section.id, error ? { error, refetch } : undefined), [error, refetch, section.id]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs only once, even if the listener changes
  useEffect(() => {
    if (isSeen) onSeen(section.id);
  }, [isSeen, section.id]);
  return (
    <WidgetPlace
      ref={place}
      widget={section}
      query={query}
      navigation={navigation}
      shape={section.look && <Shape look={section.look} />}
    />
  );
}

const StorefrontStyles = createStyles((tokens) => ({
  content: { flexGrow: 1, padding: tokens.SizeSpaceRegular, gap: tokens.SizeSpaceLarge },
}));
