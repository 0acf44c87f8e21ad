/*
 * Maps screen names to functions that import the screen's module when they are called, so a
 * screen's code is not loaded just because this map is. Two calls to `screensFor` each take a list
 * of strings and a group of loaders, and their results are merged into one exported object. The
 * extra names at its end point to values already registered in `own`, so both names lead to the
 * same entry. A key is what other code passes to navigation, so renaming one means changing those
 * strings too.
 */
import { screensFor } from '@/core/bundles';

const own = screensFor(['account in reais', 'more than savings', 'adult'], {
  CheckoutHome: () => import('./CheckoutHome'),
  PreferencesKovPay: () => import('./covenant/PreferencesKovPay'),
  // Also exported as `ReceivePixKey`, so removing or renaming this key leaves that second name
  // undefined. The same goes for the other entries that are read from `own` below.
  CovenantPixKeySelection: () => import('./covenant/CovenantPixKeySelection'),
  RegisterCovenant: () => import('./covenant/RegisterCovenant'),
  RegisterCovenantConfirmation: () => import('./covenant/RegisterCovenantConfirmation'),

  ChargeInitial: () => import('./issuing/ChargeInitial'),
  ChargePaymentKindsSelection: () => import('./issuing/ChargePaymentKindsSelection'),
  ChargeOptions: () => import('./issuing/ChargeOptions'),
  ChargeInterestRate: () => import('./issuing/ChargeInterestRate'),
  ChargeDiscount: () => import('./issuing/ChargeDiscount'),
  ChargeContactSelection: () => import('./issuing/ChargeContactSelection'),
  ChargeContactDetail: () => import('./issuing/ChargeContactDetail'),
  ChargeConfirmation: () => import('./issuing/ChargeConfirmation'),
  ChargeIssued: () => import('./issuing/ChargeIssued'),

  MyReceiveHome: () => import('./charges/MyReceiveHome'),
  ChargeFilters: () => import('./charges/ChargeFilters'),
  ChargeDetail: () => import('./charges/ChargeDetail'),
  ChargePayments: () => import('./charges/ChargePayments'),
  ChargePaymentKinds: () => import('./charges/ChargePaymentKinds'),
  ContactChargesList: () => import('./charges/ContactChargesList'),

  ReceivedPayments: () => import('./received/ReceivedPayments'),
  ReceivedPaymentDetail: () => import('./received/ReceivedPaymentDetail'),
  DevolutionList: () => import('./received/DevolutionList'),
  DevolutionInitial: () => import('./received/DevolutionInitial'),
  DevolutionSummary: () => import('./received/DevolutionSummary'),
  DevolutionResult: () => import('./received/DevolutionResult'),

  MyContactsHome: () => import('./contacts/MyContactsHome'),
  ContactDetail: () => import('./contacts/ContactDetail'),
  AddNewContact: () => import('./contacts/AddNewContact'),
  NewContactAddress: () => import('./contacts/NewContactAddress'),
});

/**
 * These are spread after `own`, so a key that occurred in both groups would open the screen given
 * here.
 */
const slips = screensFor(['company'], {
  CovenantSummary: () => import('./slips/CovenantSummary'),
  BillList: () => import('./slips/BillList'),
  BillDetail: () => import('./slips/BillDetail'),
  // `billFlow` names this screen as its first step, and the summary looks for this name in the
  // navigation stack once a slip is issued.
  BillEmission: () => import('./slips/BillEmission'),
  BillInstructionsSummary: () => import('./slips/BillInstructionsSummary'),
  // The instruction screens are opened by name through `Editor` values, as in the list of changes
  // on the slip's detail screen.
  InstructionInterestRate: () => import('./slips/instructions/InstructionInterestRate'),
  InstructionTicket: () => import('./slips/instructions/InstructionTicket'),
  InstructionDiscount: () => import('./slips/instructions/InstructionDiscount'),
  InstructionProtest: () => import('./slips/instructions/InstructionProtest'),
  InstructionDejection: () => import('./slips/instructions/InstructionDejection'),
  InstructionExpiration: () => import('./slips/instructions/InstructionExpiration'),
});

/** The screens also have older names, which menus and messages still use. */
export const receiverScreens = {
  ...own,
  ...slips,
  ReceivePixKey: own.CovenantPixKeySelection,
  SummaryRegisterKovPay: own.RegisterCovenantConfirmation,
  ReceiveValue: own.ChargeInitial,
  SelectReceiveType: own.ChargePaymentKindsSelection,
  ReceiveExpiration: own.ChargeOptions,
  InterestRate: own.ChargeInterestRate,
  Discount: own.ChargeDiscount,
  ReceiveSummary: own.ChargeConfirmation,
  MyReceiveFilters: own.ChargeFilters,
  MyReceiveDetail: own.ChargeDetail,
  ChargeAcceptedTypes: own.ChargePaymentKinds,
  MyContactCharges: own.ContactChargesList,
  MyContactDetail: own.ContactDetail,
};
