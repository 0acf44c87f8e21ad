/*
 * Gallery samples for the grids and the list with swipeable rows. The grid samples share one set
 * of tiles, so their layouts can be compared with the same content.
 */
import { View } from 'react-native';
import { Sample } from '@/design-system/gallery';
import { KovButton } from '../basics/KovButton';
import { KovView } from '../basics/KovView';
import { KovSimpleItem } from '../row/KovSimpleItem';
import { KovGridContainer, KovGridItem, KovGridLayout, KovSwipeListView } from '.';

const go = () => {};
/**
 * The lengths of the texts differ on purpose: the long one needs more lines, which shows the
 * effect of `matchSize`. Five tiles leave one empty cell in a grid of 3 columns, and a single tile
 * in the last column of a layout with 2 rows.
 */
const tiles = [
  { icon: 'barcode', text: 'Pagar boleto', onPress: go },
  { icon: 'credit-card', text: 'Cartões', onPress: go },
  { icon: 'banking-transfer-reccuring', text: 'Débito automático de contas de consumo', onPress: go },
  { icon: 'coins', text: 'Pontos', onPress: go },
  { icon: 'travel-globe', text: 'Câmbio e conta no exterior', onPress: go },
];
/**
 * The list takes `key` as the key of the row by default, and the delete button uses the same value
 * to find its row.
 */
const documents = ['RG, frente', 'RG, verso', 'Comprovante de residência'].map((name) => ({ key: name, name }));

/**
 * The rows open by 100, the width of the button, so that a swipe uncovers exactly the button.
 * `rows` is read on press and not while drawing, because a row adds its handle only after it has
 * mounted.
 */
export default () => (
  <>
    <Sample title="KovGridContainer">
      <KovGridContainer data={tiles} numColumns={3} renderItem={({ item }) => <KovGridItem {...item} />} />
    </Sample>
    <Sample title="KovGridLayout">
      <KovGridLayout matchSize data={tiles} />
      <KovGridLayout themedText itemPosition="flex-start" numberOfLines={2} matchSize data={tiles} />
    </Sample>
    <Sample title="KovGridLayout, fundo escuro" dark>
      <KovGridLayout theme="dark" data={tiles} />
    </Sample>
    <Sample title="KovSwipeListView">
      <KovSwipeListView
        data={documents}
        rightOpenValue={-100}
        disableRightSwipe
        renderSeparator={() => <KovView bottomBorder />}
        renderItem={({ item }) => <KovSimpleItem cell icon="file-document" title={item.name} onPress={go} />}
        renderHiddenItem={({ item }, rows) => (
          <View style={{ flex: 1, alignItems: 'flex-end', justifyContent: 'center' }}>
            <KovButton error thin title="EXCLUIR" style={{ width: 100 }} onPress={() => rows[item.key].closeRow()} />
          </View>
        )}
      />
    </Sample>
  </>
);
