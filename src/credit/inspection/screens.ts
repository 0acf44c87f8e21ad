/*
 * Maps the screen names of the inspection journey to their components under one shared set of
 * conditions. The imports are functions, so a screen's module is loaded only when asked for.
 */
import { screensFor } from '@/core/bundles';

/**
 * People and companies have separate screen names but share this list, which gets its title and
 * signers from the route.
 */
const signatureList = () => import('./signatures/SignatureList');

export const inspectionScreens = screensFor(['person', 'account in reais', 'adult'], {
  InspectionOperationsScreen: () => import('./InspectionOperationsScreen'),
  Financing: () => import('./Financing'),
  DetalhesVistoriaEmAnalise: () => import('./InspectionSent'),
  DicasParaTirarFoto: () => import('./photos/PhotoTips'),
  PhotoList: () => import('./photos/PhotoList'),
  RejectedImages: () => import('./photos/RejectedImages'),
  ProtocolSignaturesScreen: () => import('./signatures/ProtocolSignaturesScreen'),
  SignaturesPfListScene: signatureList,
  SignaturesPjListScene: signatureList,
});
