/*
 * Shows the cards of this folder with sample content, grouped by component. The samples cover both
 * looks, the content sizes, long and short texts, and cards with a picture or only an icon. Apart
 * from the favourite heart, which keeps its state here, taps lead nowhere.
 */
import { useState } from 'react';
import { ScrollView } from 'react-native';
import { photo, Sample } from '../../gallery';
import { Label } from '../text/Label';
import { Card, CardIcon, CardImage, CardImageBase, CardImageProduct } from '.';

/**
 * Does nothing, but passing it makes a card take presses. The samples without it show cards that
 * have no action.
 */
const go = () => {};
/**
 * Used as the contentContainerStyle of the horizontal lists, because a gap has to be set on the
 * container that holds the cards and not on the ScrollView itself.
 */
const row = { gap: 12 };
/**
 * Long on purpose: on a card 156 wide it takes several lines, which shows how its shorter
 * neighbours in the row behave. It also serves as a React key there, so it must differ from the
 * other titles in that list.
 */
const offer = 'Cinema pela metade do preço em todas as salas do Brasil';

export default function Cards() {
  // CardImageBase doesn't remember the state itself. It calls setFavorite with the new value, and
  // the next render passes that value back, so the heart starts full and changes with each tap.
  const [favorite, setFavorite] = useState(true);
  return (
    <>
      <Sample title="Card">
        <Card onPress={go}>
          <Label>Conta corrente</Label>
        </Card>
        <Card neutral>
          <Label>Total de tudo o que você tem guardado no Kovara e em outros bancos</Label>
        </Card>
      </Sample>
      <Sample title="CardIcon">
        <ScrollView horizontal contentContainerStyle={row}>
          <CardIcon neutral width={120} height={100} contentSize="small" iconName="fin-pix" label="Pix" onPress={go} />
          <CardIcon
            neutral
            width={120}
            height={100}
            contentSize="small"
            iconName="fin-benefits"
            label="Casa e decoração"
            onPress={go}
          />
          <CardIcon width={120} height={100} contentSize="small" iconName="ui-calendar" label="Agenda" onPress={go} />
        </ScrollView>
        <CardIcon
          iconName="wallet"
          label="Guardar dinheiro"
          description="A partir de R$ 1,00, com resgate no mesmo dia"
          onPress={go}
        />
        <CardIcon
          contentSize="large"
          iconName="ui-lock"
          label="Segurança"
          description="Seus aparelhos e suas senhas"
          descriptionNumberOfLines={1}
        />
      </Sample>
      <Sample title="CardImage">
        <CardImage
          title={offer}
          paragraph="Até 31 de dezembro, com qualquer cartão Kovara"
          imageSource={photo}
          badgeProps={{ label: 'Novo' }}
          buttonProps={{ label: 'Ver regras', onPress: go }}
          onPress={go}
        />
        <ScrollView horizontal contentContainerStyle={row}>
          {[offer, 'Livros', 'Farmácia'].map((title) => (
            <CardImage
              key={title}
              neutral
              size="small"
              width={156}
              title={title}
              paragraph="Até 20%"
              imageSource={photo}
              onPress={go}
            />
          ))}
          <CardImage width={156} imageHeight={64} iconName="ui-mobile" title="Recarga" paragraph="Com ícone" onPress={go} />
        </ScrollView>
      </Sample>
      <Sample title="CardImageProduct, CardImageBase">
        <ScrollView horizontal contentContainerStyle={row}>
          <CardImageProduct
            size="small"
            width={156}
            title="Fone sem fio"
            paragraph="12 x R$ 19,90"
            imageSource={photo}
            onPress={go}
          />
          <CardImageBase
            size="small"
            width={156}
            title="Livros"
            imageSource={photo}
            favorite={favorite}
            onFavorite={setFavorite}
            onPress={go}
          />
        </ScrollView>
      </Sample>
    </>
  );
}
