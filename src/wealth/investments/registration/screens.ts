/*
 * Declares the screens for updating the investor registration, each imported on demand, and adds a
 * name and a description to them.
 */
import { screensFor } from '@/core/bundles';

const { ICVMDetail, ICVMConfirmation, ICVMSummary } = screensFor(['account in reais'], {
  ICVMDetail: () => import('./ICVMDetail'),
  ICVMConfirmation: () => import('./ICVMConfirmation'),
  ICVMSummary: () => import('./ICVMSummary'),
});

/**
 * The id equals the name, which must also match the key that the screens use to navigate.
 */
const named = (name: string, description: string) => ({ id: name, name, description });

export const investorRegistrationScreens = {
  ICVMDetail: { ...ICVMDetail, ...named('ICVMDetail', 'Tela de detalhes da atualizaçao do ICVM') },
  ICVMConfirmation: { ...ICVMConfirmation, ...named('ICVMConfirmation', 'Tela de confirmação do ICVM') },
  ICVMSummary: { ...ICVMSummary, ...named('ICVMSummary', 'Tela de feedback da atualizaçao do ICVM') },
};
