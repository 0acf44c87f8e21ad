/*
 * Shows the classic headers in the gallery, first the plain header in its different looks and then
 * two headers that fold above a scrolling list. The samples share a few buttons and one list, so
 * that they differ only in the properties being shown.
 */
import { View } from 'react-native';
import { Sample } from '@/design-system/gallery';
import { KovScrollView } from '../basics/KovScrollView';
import { KovText } from '../basics/KovText';
import { KovCollapsibleHeaderList } from './KovCollapsibleHeaderList';
import { KovNavigationHeader } from './KovNavigationHeader';

/**
 * Does nothing, so the sample buttons can be pressed without leaving the gallery. Samples without
 * `leftButtons` get the header's own arrow, which really goes back.
 */
const go = () => {};
const close = { imageName: 'close', onPress: go };
const icons = [
  { imageName: 'password-opened-eye', accessibilityLabel: 'Esconder valores', onPress: go },
  { imageName: 'ui-notification', accessibilityLabel: 'Avisos', selected: true, onPress: go },
];
const menu = { imageName: 'ui-menu', accessibilityLabel: 'Menu', onPress: go };

/**
 * Long enough to scroll in the frame below: from padding and gaps alone, 14 × 40 + 13 × 12 + 32 =
 * 748 points, against a height of 300.
 */
const list = () => (
  <KovScrollView contentContainerStyle={{ padding: 16, gap: 12 }}>
    {Array.from({ length: 14 }, (_, index) => (
      <View key={index} style={{ padding: 20, borderRadius: 20, backgroundColor: '#FFFFFF' }}>
        <KovText>{`Conteúdo ${index + 1}`}</KovText>
      </View>
    ))}
  </KovScrollView>
);
/**
 * The fixed height makes the list scroll inside the frame. Hiding the overflow cuts off the
 * coloured band when it moves up beyond the frame's edge.
 */
const phone = { height: 300, borderRadius: 20, overflow: 'hidden' } as const;

export default () => (
  <>
    <Sample title="KovNavigationHeader">
      <KovNavigationHeader title="Extrato" />
      <KovNavigationHeader centerTitle title="Extrato" rightButtons={close} />
      <KovNavigationHeader
        centerTitle
        title="Débito automático de contas de consumo"
        rightButtons={icons}
        secondaryBottomBorder
      />
      <KovNavigationHeader centerTitle title="Faturas" rightButtons={{ labelName: 'AJUSTAR', onPress: go }} />
      <KovNavigationHeader type="extended" title="Quanto você quer enviar?" rightButtons={close} />
      <KovNavigationHeader type="search" title="O que você procura?" />
      <KovNavigationHeader success centerTitle title="Cobrança gerada" leftButtons={close} />
      <KovNavigationHeader type="value-proposition" title="Seguro residencial" />
      <KovNavigationHeader home greeting="Boa tarde," title="Marina Azevedo" leftButtons={menu} rightButtons={icons} />
      <KovNavigationHeader is35Home title="Marina" leftButtons={menu} rightButtons={icons} />
    </Sample>
    <Sample title="KovCollapsibleHeaderList">
      <View style={phone}>
        <KovCollapsibleHeaderList
          home
          is35StyleReduceIcon
          renderCollapsibleHeader={() => (
            <KovNavigationHeader home greeting="Boa tarde," title="MARINA DE AZEVEDO" leftButtons={menu} rightButtons={icons} />
          )}
          renderScrollComponent={list}
        />
      </View>
      <View style={phone}>
        <KovCollapsibleHeaderList
          success
          centerTitle
          renderCollapsibleHeader={() => <KovNavigationHeader success title="Pix agendado" />}
          renderScrollComponent={list}
        />
      </View>
    </Sample>
  </>
);
