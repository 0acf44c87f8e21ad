// A gallery of all components for developers. Only available in development.
import { AppRegistry } from 'react-native';
import { DeviceFrame } from '@/core/device';
import { installShell } from '@/core/shell';
import { Gallery } from '@/design-system/gallery/Gallery';
import { KovTheme } from '@/ui-kit';
import { createPhone } from '../sandbox/phone/phone';
import '@/ui-kit/register';

// Choosing and sharing files needs a phone.
installShell(createPhone());

const Page = () => (
  <DeviceFrame>
    <KovTheme>
      <Gallery />
    </KovTheme>
  </DeviceFrame>
);

AppRegistry.registerComponent('gallery', () => Page);
AppRegistry.runApplication('gallery', { rootTag: document.getElementById('root') });
