import { createRoot } from 'react-dom/client';
import { BundleStage } from '@/core/navigation';
import { addActivityListener } from '@/core/ports';
import { installShell } from '@/core/shell';
import { followLinks, openInstitutionsBesidePage } from '../sandbox/phone/links';
import { createPhone } from '../sandbox/phone/phone';
import { layOutColumn } from './column';
import { dragToScroll } from './drag-to-scroll';
import '@/bundles/qel-react-native-login';
import { bringBundles, HOME_COMES_FIRST } from './bring-bundles';

const phone = createPhone();
followLinks(phone);
openInstitutionsBesidePage();
installShell(phone);
addActivityListener(({ kind }) => {
  if (kind === 'login') setTimeout(bringBundles, HOME_COMES_FIRST);
});

layOutColumn();
dragToScroll();
createRoot(document.getElementById('root') as HTMLElement).render(<BundleStage />);
