/*
 * Lets the customer pick a city and lists the coupons there. The cities and the home address are
 * asked for together and merged into one choice, with the customer's own city as the starting
 * value. A pick is kept as a name, which is looked up in the loaded towns on each render.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { track } from '@/core/analytics';
import type { Navigation, ScreenProps } from '@/core/navigation';
import { optional, useAnswer } from '@/core/query';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { SelectField } from '@/design-system/components/choice/SelectField';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { NotLoaded } from '@/journeys/pages/NotLoaded';
import { CouponList } from './CouponList';
import { townEvent } from './events';
import { BenefitsListLocations, ListarCuponsPorMunicipio, ListarEnderecoCliente, type Town } from './operations';

/**
 * Serves as label, option id and key for comparing. The state is part of it, because towns in
 * different states can share a name.
 */
const nameOf = ({ municipio, uf }: Town) => `${municipio}, ${uf}`;

/** The cities with coupons. The customer's own is selected if it is in the list, otherwise they choose one. */
async function findTowns() {
  // The promise is kept so that it can be awaited again below without a second request.
  const asked = BenefitsListLocations();
  const [listed, home] = await Promise.all([optional(asked), optional(ListarEnderecoCliente())]);
  const { municipio, uf } = home ?? {};
  // An address with only one of the two fields doesn't count as a town.
  const own = municipio && uf ? { municipio, uf } : undefined;
  if (!listed && own) return { towns: [own], own, isIncomplete: true };
  // If there is neither a list nor an own town, awaiting the rejected promise again throws its
  // error, so the page fails to load instead of offering no cities.
  const towns = listed ?? (await asked);
  // Compared by name, since the two are different objects. An own town missing from the list is
  // put first, and a listed one isn't added twice.
  const isListed = own && towns.some((town) => nameOf(town) === nameOf(own));
  return { towns: own && !isListed ? [own, ...towns] : towns, own };
}

/**
 * A component of its own, because the hook needs a town and can't be called conditionally in the
 * screen.
 */
const TownCoupons = ({ town, navigation }: { town: Town; navigation: Navigation }) => (
  <CouponList query={useAnswer(ListarCuponsPorMunicipio, town)} navigation={navigation} />
);

/** Coupons that can be used in a certain city. */
export default function CouponsLocationScreen({ navigation }: ScreenProps) {
  const query = useAnswer(findTowns);
  const [chosen, choose] = useState<string>();

  function leave() {
    track(townEvent('HEADER_BACK_BUTTON_EVENT'));
    navigation.goBack();
  }
  return (
    <ListScreen header={<NavbarHeader title="Cupons na sua cidade" onGoBack={leave} />}>
      <Loaded query={query}>
        {({ towns, own, isIncomplete }) => {
          // Until the first pick `chosen` is undefined, matches no town, and the own town is used.
          const town = towns.find((each) => nameOf(each) === chosen) ?? own;
          return (
            <>
              <View style={{ padding: 16, paddingBottom: 0, gap: 12 }}>
                <SelectField
                  label="Cidade"
                  optionsList={towns.map((each) => ({ id: nameOf(each), label: nameOf(each) }))}
                  value={town && nameOf(town)}
                  onSelect={choose}
                  selectionLabel="Escolha a cidade"
                  searchHint="Buscar cidade"
                />
                {isIncomplete && <NotLoaded what="as outras cidades" />}
              </View>
              {town ? (
                <TownCoupons key={nameOf(town)} town={town} navigation={navigation} />
              ) : (
                <Message iconName="ui-location" title="Onde você está?" text="Escolha a cidade para ver os cupons de lá." />
              )}
            </>
          );
        }}
      </Loaded>
    </ListScreen>
  );
}
