import { createRoot } from 'react-dom/client';
import { BundleStage } from '@/core/navigation';
import { installShell } from '@/core/shell';
import { createPhone } from '../sandbox/phone/phone';
import '@/bundles/qel-react-native-login';

installShell(createPhone());

const page = document.getElementById('root') as HTMLElement;
page.style.cssText = 'position: fixed; inset: 0; display: flex';
createRoot(page).render(<BundleStage />);
