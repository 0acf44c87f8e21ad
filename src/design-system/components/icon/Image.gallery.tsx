/*
 * Shows Image and Avatar with different sizes, sources and options for checking by eye. The
 * samples differ in what Image decides by itself: its size, its accessibility role and its
 * placeholder.
 */
import { View } from 'react-native';
import { photo, Sample } from '../../gallery';
import { Avatar } from './Avatar';
import { Image } from './Image';

/**
 * The second and third pictures have no label, so they count as decoration. Names under `.invalid`
 * never resolve, so that sample keeps the placeholder colour after the download fails. The picture
 * without a size fills its parent, which therefore sets the height and clips the corners.
 */
export default () => (
  <>
    <Sample title="Fotos" row>
      <Image source={photo} width={120} height={80} accessibilityLabel="Montanhas ao sol" />
      <Image source={photo} width={80} height={80} />
      <Image source={photo} width={80} height={80} resizeMode="contain" hideLoading />
    </Sample>
    <Sample title="A caminho, ou que não veio">
      <Image source={{ uri: 'https://fotos.invalid/loja.png' }} width={120} height={80} accessibilityLabel="Loja" />
    </Sample>
    <Sample title="No lugar que tem">
      <View style={{ height: 140, borderRadius: 20, overflow: 'hidden' }}>
        <Image source={photo} />
      </View>
    </Sample>
    <Sample title="Avatar com foto">
      <Avatar source={photo} label="Marina Azevedo" caption="Conta 58.120-9" />
    </Sample>
  </>
);
