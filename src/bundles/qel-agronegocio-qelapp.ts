/*
 * Joins fourteen tables of rural credit screens into the scenes of one business bundle. Each table
 * belongs to a feature and is kept in that feature's folder, so this code only decides what the
 * bundle contains and in which order. A new feature needs both an import and a line in the joined
 * list.
 */
import { BUNDLES, joinScreens } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { budgetScreens } from '@/credit/rural/budget/screens';
import { ruralDocumentScreens } from '@/credit/rural/documents/screens';
import { dueScreens } from '@/credit/rural/due/screens';
import { extensionScreens } from '@/credit/rural/extension/screens';
import { fundingScreens } from '@/credit/rural/funding/screens';
import { guarantorScreens } from '@/credit/rural/guarantors/screens';
import { insuranceScreens } from '@/credit/rural/insurance/screens';
import { landScreens } from '@/credit/rural/land/screens';
import { ruralNoteScreens } from '@/credit/rural/notes/screens';
import { plantingScreens } from '@/credit/rural/planting/screens';
import { ruralScreens } from '@/credit/rural/screens';
import { ruralSigningScreens } from '@/credit/rural/signing/screens';
import { simulationScreens } from '@/credit/rural/simulation/screens';
import { technicianScreens } from '@/credit/rural/technician/screens';

// biome-ignore format: one feature per line, so that several can be added without conflicts
const scenes = joinScreens(
  ruralScreens,
  fundingScreens,
  plantingScreens,
  landScreens,
  budgetScreens,
  technicianScreens,
  dueScreens,
  guarantorScreens,
  insuranceScreens,
  ruralDocumentScreens,
  ruralSigningScreens,
  simulationScreens,
  ruralNoteScreens,
  extensionScreens,
);

/**
 * No start function is given, so the first table matters: a bundle opens with the first screen of
 * the first table, here ruralScreens. Add new tables below it.
 */
export default defineBundle({ name: BUNDLES.AGRO, isBusiness: true, scenes });
