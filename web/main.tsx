import { AppRegistry } from 'react-native';
import '@/base/app';
AppRegistry.runApplication('kov', { rootTag: document.getElementById('root') as any });
