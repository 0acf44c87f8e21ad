/*
 * Registers the screens for rural product notes under the names that navigation uses, each with a
 * function that imports its module when called.
 */
import { screensFor } from '@/core/bundles';

/**
 * `toNotes` routes to `RuralProductNotes` and `RuralProductNoteList` by these keys, so rename them
 * in both places.
 */
export const ruralNoteScreens = screensFor(['person', 'account in reais', 'adult'], {
  RuralProductNotes: () => import('./RuralProductNotes'),
  RuralProductNoteFirstStep: () => import('./issue/RuralProductNoteFirstStep'),
  StepTwo: () => import('./issue/StepTwo'),
  RuralProductNoteContract: () => import('./issue/RuralProductNoteContract'),
  RuralProductNoteIssued: () => import('./issue/RuralProductNoteIssued'),
  RuralProductNoteList: () => import('./manage/RuralProductNoteList'),
  RuralProductNoteDetail: () => import('./manage/RuralProductNoteDetail'),
  // Shares its module with `RuralProductNoteDetail`, so a change there affects both names.
  RuralProductNoteSummary: () => import('./manage/RuralProductNoteDetail'),
  RuralProductNoteSettlement: () => import('./manage/RuralProductNoteSettlement'),
  SucessScreenLiquidar: () => import('./manage/SucessScreenLiquidar'),
  RuralProductNoteCancelled: () => import('./manage/RuralProductNoteCancelled'),
});
