import { View } from 'react-native';
import { Sample } from '../../gallery';
import { Avatar } from './Avatar';
import { Image } from './Image';

const drawing = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 120 80"><rect width="120" height="80" fill="#BFE0DE"/>
  <circle cx="92" cy="22" r="10" fill="#FFB938"/><path d="M0 80 40 34l26 30 18-16 36 32z" fill="#0E6B78"/></svg>`;
const photo = { uri: `data:image/svg+xml,${encodeURIComponent(drawing)}` };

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
