import { defineBundle } from '@/core/define-bundle';
import { tutorialScreens } from '@/wealth/finance/tutorial/screens';

// Opens the tutorial by its name. The home of the finance manager doesn't need this bundle, because it shows the tutorial itself.
export default defineBundle({ name: 'qel-animacoes-tesvar-multibanco-qelapp', isBusiness: true, scenes: tutorialScreens });
