/*
 * Shows the home of the marketplace: a search field with the sections from createSections, or one
 * failure in place of everything. The categories decide between the two, because the screen
 * watches the same findCategories query that the tiles load and that askAhead requests early.
 * Failures that don't concern everything are left to Storefront, which can hand them to the footer
 * as partial.
 */
import { useMemo } from 'react';
import { View } from 'react-native';
import type { ScreenProps } from '@/core/navigation';
import { prefetchAnswer, useAnswer } from '@/core/query';
import { Button } from '@/design-system/components/press/Button';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Caption } from '@/design-system/components/text/Caption';
import { Label } from '@/design-system/components/text/Label';
import { retry } from '@/journeys/task/retry';
import { Storefront } from '../../storefront';
import { concernsAll, isUnderAge } from '../shared/errors';
import { MarketFailure, UnderAgeBlock } from '../shared/MarketFailure';
import { MarketHeader, MarketSearch, NAV_HEADER_TITLE_TEXT } from '../shared/MarketHeader';
import { findCategories } from '../shared/operations';
import { useMarketButtons } from '../shared/useMarketButtons';
import { leaveMarketplace } from '../shared/ways';
import { createSections, EVENT_CATEGORY_KEY } from './sections';

/**
 * Asks for the query that the screen below reads, with the same operation and no arguments; with
 * another key the early answer would be of no use to it.
 */
export const askAhead = () => prefetchAnswer(findCategories);

export default function E2EHomeScreen({ navigation }: ScreenProps) {
  // Just the failure is read here. The categories themselves reach the page through the tiles
  // section.
  const { error: failure, refetch } = useAnswer(findCategories);
  // React keeps the list between renders, so Storefront isn't given new sections each time the
  // screen draws.
  const sections = useMemo(createSections, []);
  const buttons = useMarketButtons(navigation);
  /** Customers also read that some sections couldn't be loaded if they have scrolled elsewhere. */
  const footer = (partial?: { error: Error; refetch(): unknown }) => (
    <>
      {partial && (
        <View accessibilityLiveRegion="polite" style={{ marginBottom: 8 }}>
          <Label>Dados não carregados</Label>
          <Caption>Alguns conteúdos não foram carregados completamente.</Caption>
          <LinkNavigation {...retry(partial.error, partial.refetch)} />
        </View>
      )}
      <Button label="Ir para a Tela Inicial" kind="secondary" onPress={leaveMarketplace} />
    </>
  );
  // Stands after all hooks, since React needs them to run in the same order at each render. A 503
  // for the categories doesn't end here: the products still show, and the footer tells of the gap.
  if (failure && concernsAll(failure)) {
    return (
      <ScreenContainer header={<MarketHeader navigation={navigation} />} footer={footer()}>
        <MarketFailure error={failure} onRetry={() => void refetch()} navigation={navigation} />
      </ScreenContainer>
    );
  }
  // A refusal for age can also come from a section, for example a 417 from the product search.
  // Then instead puts UnderAgeBlock in place of the sections; for other errors it gives false and
  // they stay.
  return (
    <Storefront
      header={{ title: NAV_HEADER_TITLE_TEXT, rightIconButtons: buttons }}
      sections={sections}
      navigation={navigation}
      footer={footer}
      instead={(error) => isUnderAge(error) && <UnderAgeBlock />}
    >
      <MarketSearch navigation={navigation} category={EVENT_CATEGORY_KEY} />
    </Storefront>
  );
}
