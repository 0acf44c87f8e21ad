import { registerKit } from '@/core/ports';
import { KovLoggingUtil } from '@/core/shell';
import { setLogCallback } from '@/design-system/log';
import { OverlayHost } from '@/design-system/overlay';
import { Initializer, KovAlert } from './overlays/KovAlert';
import { KovLoaderIndicator } from './overlays/KovLoaderIndicator';
import { ScreenFailure } from './ScreenFailure';
import { KovTheme } from './theme/KovTheme';

// Imported once at the start. From then on, the core can show alerts and loaders.
registerKit({ KovAlert, KovLoaderIndicator, KovTheme, OverlayHost, ScreenFailure });
Initializer();
// Logs components that are used incorrectly. Nothing else is logged, because it could contain the customer's data.
setLogCallback(({ origin, description }) => KovLoggingUtil.logEntry(origin, description));
