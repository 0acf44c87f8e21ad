/*
 * Starts the app in the browser. Only the root is created at once; the phone, the listeners and
 * the first screen wait in a callback, which `whenOnlyTab` runs when this tab may have the app.
 */
import { createRoot } from 'react-dom/client';
import { BundleStage } from '@/core/navigation';
import { registerBringer, reportActivity } from '@/core/ports';
import { installShell } from '@/core/shell';
import { followLinks, openPagesOfSandbox, pasteBankLinks } from '../sandbox/phone/links';
import { createPhone } from '../sandbox/phone/phone';
import { dragToScroll } from './drag-to-scroll';
import '@/bundles/qel-react-native-login';
import { bringScreens } from './bring-screens';
import { followTitles } from './follow-titles';
import { whenOnlyTab } from './one-tab';

/**
 * Created outside the callback, because `whenOnlyTab` also needs it to show that another tab has
 * the app.
 */
const root = createRoot(document.getElementById('root') as HTMLElement);

void whenOnlyTab(root, () => {
  const phone = createPhone();
  followLinks(phone);
  openPagesOfSandbox();
  pasteBankLinks();
  installShell(phone);
  registerBringer(bringScreens);

  dragToScroll();
  followTitles();
  // Whoever only uses the keyboard is there too, and stays logged in.
  addEventListener('keydown', () => reportActivity({ kind: 'press' }), true);
  root.render(<BundleStage />);
});
