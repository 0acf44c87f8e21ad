import { registerKit } from '@/core/ports';
import { OverlayHost } from '@/design-system/overlay';
import { Initializer, KovAlert } from './overlays/KovAlert';
import { KovLoaderIndicator } from './overlays/KovLoaderIndicator';
import { KovTheme } from './theme/KovTheme';

// Imported once by whatever starts the application: from then on the core can speak to the customer.
registerKit({ KovAlert, KovLoaderIndicator, KovTheme, OverlayHost });
Initializer();
