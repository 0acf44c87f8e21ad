// The developers' gallery of components. It is served in development only.
import { AppRegistry } from 'react-native';
import { DeviceFrame } from '@/core/device';
import { Gallery } from '@/design-system/gallery/Gallery';
import { KovTheme } from '@/ui-kit';
import '@/ui-kit/register';

const Page = () => (
  <DeviceFrame>
    <KovTheme>
      <Gallery />
    </KovTheme>
  </DeviceFrame>
);

AppRegistry.registerComponent('gallery', () => Page);
AppRegistry.runApplication('gallery', { rootTag: document.getElementById('root') });
