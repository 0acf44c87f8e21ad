import { screens } from '@/core/bundles';

const signatureList = () => import('./signatures/SignatureList');

export const inspectionScreens = screens({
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
