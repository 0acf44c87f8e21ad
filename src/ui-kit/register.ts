import { registerKit } from '@/core/ports';
import { KovLoggingUtil } from '@/core/shell';
import { setLogCallback } from '@/design-system/log';
import { OverlayHost } from '@/design-system/overlay';
import { Initializer, KovAlert } from './overlays/KovAlert';
import { KovLoaderIndicator } from './overlays/KovLoaderIndicator';
import { KovTheme } from './theme/KovTheme';

// Imported once by whatever starts the application: from then on the core can speak to the customer.
registerKit({ KovAlert, KovLoaderIndicator, KovTheme, OverlayHost });
Initializer();
// A component that is used wrongly goes on as well as it can, and says so here. What else it reports may be the customer's.
setLogCallback(({ origin, description }) => KovLoggingUtil.logEntry(origin, description));
