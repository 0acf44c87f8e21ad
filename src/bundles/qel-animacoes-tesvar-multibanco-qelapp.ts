import { defineBundle } from '@/core/define-bundle';
import { tutorialScreens } from '@/wealth/finance/tutorial/screens';

// For whoever opens the tutorial by its name. The finance manager's home shows it on its own stack.
defineBundle({ name: 'qel-animacoes-tesvar-multibanco-qelapp', isBusiness: true, scenes: tutorialScreens });
