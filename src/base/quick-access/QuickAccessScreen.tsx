/*
 * Shows the chosen shortcuts and the remaining ones in a single list that the customer can switch
 * and reorder. Changes stay in this screen's state until the button stores them through
 * keepFavourites, and only a stored choice, or none to store, leads back.
 */
import { useState } from 'react';
import { ArrangeHeader } from '@/base/shared/arrange/ArrangeHeader';
import { ArrangeList } from '@/base/shared/arrange/ArrangeList';
import { type Arranged, orderOf } from '@/base/shared/arrange/arrange';
import type { ScreenProps } from '@/core/navigation';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import type { Entry } from '@/journeys/entries';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { keepFavourites, MOST_FAVOURITES, useFavourites, useHasChosen } from './favourites';

/** Texts for the first and for later visits. */
const getMainScreenText = (isFirst: boolean) =>
  isFirst
    ? {
        title: 'Personalize seus favoritos na página inicial do app Kov.',
        description: 'Escolha 5 opções que você deseja substituir e ordene conforme sua preferência.',
      }
    : {
        title: 'Como você gostaria de personalizar seus favoritos?',
        description: 'Escolha a opção que você deseja substituir e ordene conforme sua preferência.',
      };

/**
 * Turns a shortcut into a row of the list. The id travels as the identifier, so the saved order
 * can be matched with the options again.
 */
const choice =
  (selected: boolean) =>
  ({ id, label }: Entry): Arranged => ({ identifier: id, desc: label, selected });

/** Lets the customer choose the shortcuts on the home. */
export default function QuickAccessScreen({ navigation }: ScreenProps) {
  const { title, description } = getMainScreenText(!useHasChosen());
  const { favourites, others } = useFavourites();
  // While undefined, the list follows useFavourites, even if its answer comes late. From the first
  // change on, this copy is shown instead.
  const [changed, setChanged] = useState<Arranged[]>();

  function change(items: Arranged[]) {
    // A sixth favourite is refused by not storing the new list, so the rows stay as they were and
    // the alert explains why.
    if (orderOf(items).length <= MOST_FAVOURITES) setChanged(items);
    else KovAlert.description('Tire um favorito para pôr outro no lugar.', `Você já tem ${MOST_FAVOURITES} favoritos`);
  }
  async function save() {
    // Without changes nothing is stored, so a first visit still counts as not having chosen. If
    // storing fails, the screen stays open with the changes.
    if (!changed || (await keepFavourites(orderOf(changed)))) navigation.goBack();
  }

  return (
    <ScreenContainer
      header={<ArrangeHeader title="Personalizar favoritos" isChanged={changed !== undefined} navigation={navigation} />}
      footer={<Button label="Salvar favoritos" debounceTime={500} onPress={save} />}
    >
      <Title>{title}</Title>
      <Paragraph>{description}</Paragraph>
      <ArrangeList
        items={changed ?? [...favourites.map(choice(true)), ...others.map(choice(false))]}
        onChange={change}
        title="ORDENE CONFORME SUA PREFERÊNCIA"
        moreTitle="Outras opções"
      />
    </ScreenContainer>
  );
}
