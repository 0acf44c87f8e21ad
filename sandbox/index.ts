// The sandbox bank plays the servers of the real one. What it answers to a feature is defined in the `sandbox.ts` next to the
// feature's operations:
//
//   export const answers = [
//     answer(pay, ({ body, account, bank }) => {
//       bank.move({ from: account, amount: cents(body.valor), description: 'Pix enviado' });
//       return { saldo: reais(account.balance) };
//     }),
//   ];
//
// The third argument contains what the real server requires. Requests without it get a 400:
//
//   answer(pay, give, { fields: { valor: ANY, canal: 'APP' }, headers: { 'X-QOR-ATO-MCI': ANY } })
//
// A customer's accounts, cards, loans and investments are part of the customer, and bills are in `bank.slips`. There is only one
// copy of each: features change them with the functions in `bank/world.ts`, which also has the clock.
//
// To react to messages from the engagement broker: `export const listeners = [listen(message, ({ payload, reply }) => …)]`.
//
// If a feature needs them, its `sandbox.ts` also exports `menu`, `operations`, `parameters`, `pilots` and `journeys`. Its own
// data is stored with `bank.records`, `customer.records` or `session.records`.

export { sampleMenu } from './answers';
export { type Desk, deskOf, digestLine, isGoingOn } from './attendant/attendances';
export * as attendant from './attendant/attendant';
export {
  ADDRESS_TYPES,
  addressesOf,
  addressWith,
  confirmedAddressesOf,
  dropAddress,
  keepAddress,
  mainAddressOf,
} from './bank/addresses';
export { accountInUse, askingUser, currentAccountOf, forAsker, isSentByAsker, ofAllHolders } from './bank/asking';
export { audit } from './bank/audit';
export type { Bank } from './bank/bank';
export { type Branch, type BranchVisit, bookVisit, branches, freeHours, MANAGER, VISIT_DAY } from './bank/branches';
export {
  type ContactKind,
  contactsOf,
  contactTextsOf,
  keepContact,
  knownTo,
  MAIN_CONTACT,
  provesFrom,
  provingPhonesOf,
} from './bank/contacts';
export {
  type Customer,
  forHolderOf,
  type Home,
  holderOf,
  isHeldBy,
  newCustomer,
  ofHolders,
  type Party,
  partyOf,
  registeredName,
  type User,
} from './bank/customers';
export { afterBankingDays, dayText, firstOfMonth, isOver, wireDay } from './bank/days';
export { accountElsewhere, accountElsewhereOf, endOfConsent, type OtherBank, otherBanks, receiverOf } from './bank/elsewhere';
export { announced, futureEntriesOf, plannedFor } from './bank/future';
export {
  type Account,
  accountName,
  allAccounts,
  documentOf,
  type Entry,
  findNamed,
  findSavings,
  hasAccount,
  holdersOf,
  isLentTo,
  type Meaning,
  meaningOfEntry,
  newAccount,
  openAccount,
  savingsOf,
  savingsWith,
  senderOf,
  staysHere,
  usersOf,
} from './bank/ledger';
export { type Decision, examine, noted, notify } from './bank/messages';
export { addUp, cents, foreign, foreignCents, formatCents, moneyIn, reais, sumOf, writeMoney } from './bank/money';
export {
  aboutOwed,
  addresseeOf,
  CATEGORIES,
  describeOrder,
  type Notice,
  openCard,
  openInvoices,
  openLoan,
  sentence,
} from './bank/notices';
export { checkNotTaken, isTaken, takeUp } from './bank/offers';
export { CARD_SALES, thirteenthOf } from './bank/past/habits';
export { analysisEnds, endWeekly, type PastPix, pixWords } from './bank/past/past-pix';
export {
  advancePay,
  divideAdvance,
  EMPLOYER,
  type Employee,
  openParts,
  type PayAdvance,
  type PayItem,
  type PayKind,
} from './bank/past/payroll';
export { SAMPLE_SLIP, SAMPLE_UTILITY_BILL } from './bank/past/sample-slips';
export {
  allowanceOf,
  checkAllowance,
  checkFunds,
  dailyCapOf,
  describeCap,
  hasReserves,
  noteSentOnCredit,
  reservesFor,
  usableOf,
  YOUTH_CAP,
} from './bank/paying';
export { ageOn } from './bank/people';
export { releasePhone } from './bank/phone-release';
export * as bonds from './bank/products/bonds';
export {
  type Annuity,
  annuityOfAdditional,
  type Card,
  creditCardsOf,
  findOwnPlastic,
  interestIn,
  isRefunded,
  issueCard,
  isUsedUp,
  nameOfCard,
  newPlastic,
  type Plastic,
  type Purchase,
  paidWith,
  payOut,
  plasticAt,
  refundedAccountOfCard,
  renumber,
  spentWith,
  usedOf,
} from './bank/products/cards';
export { buyFromPartner, cashbackFor, cashbackOf } from './bank/products/cashback';
export { chequesOf, type KeptCheque } from './bank/products/cheques';
export { type Due, isForContract, lapsesOn, openDues, type Payer, paidDues } from './bank/products/dues';
export {
  type FeeGroup,
  type FeePackage,
  feeGroups,
  feePackages,
  packagesFor,
  priceWithout,
  WITHOUT_LIMIT,
} from './bank/products/fee-list';
export { countUse, keepPackage, planFee, switchPackage } from './bank/products/fee-packages';
export { FUND_DEDUCTION, type FundAccount, freeInFund, fundAccountsOf } from './bank/products/fgts';
export { freeOf, grossFor, type HoldingMovement, type Investment, payoutOf } from './bank/products/holdings';
export { financeHome, owedToBuilder, paidToBuilder, type UnfinishedHome } from './bank/products/homes';
export { taxBandsOf } from './bank/products/income-tax';
export { endOf, isRunning, lastDue, monthsLeft, openInstalments } from './bank/products/instalments';
export {
  effectiveCostOf,
  firstDueAfter,
  instalmentOf,
  type LoanTerms,
  partOf,
  priceOn,
  quote,
  yearlyRateOf,
} from './bank/products/interest';
export * as investing from './bank/products/investing';
export type { Product as InvestmentProduct } from './bank/products/investment-products';
export {
  billedIn,
  boughtWithin,
  debitOf,
  debitTimeOf,
  INVOICE_PLAN,
  type Invoice,
  invoiceKey,
  invoicesOf,
  isRewarded,
  LATE_CHARGE,
  latenessOf,
  leftFor,
  leftToCharge,
  moveDueDay,
  noPartPaid,
  overdueInvoicesOf,
  owedIn,
  owedOn,
  pointsOn,
  REVOLVING_RATE,
  revolvingRateOf,
  SALARY_RATE,
  scheduledFor,
  setAutomaticDebit,
  spendingOf,
  takePointsBack,
} from './bank/products/invoices';
export {
  arrearsText,
  checkArrears,
  checkSalary,
  debtOf,
  earnedBy,
  endLoan,
  FINANCING_LINE,
  fitsSalary,
  type Instalment,
  isInArrears,
  type Loan,
  type NewLoan,
  newContract,
  offerPayment,
  overdueInstalments,
  type PaymentOffer,
  payrollMarginOf,
  postponed,
  prolonged,
  RURAL_LINE,
  RURAL_NOTE_LINE,
  ruralReleaseNumber,
  withdrawOffer,
} from './bank/products/loans';
export { type NoticePlan, noticeFee, noticePlans, planNoticeFee, sendNotices } from './bank/products/notice-plans';
export { OVERDRAFT } from './bank/products/overdraft';
export * as pensions from './bank/products/pensions';
export {
  checkNotInsured,
  insuring,
  type Policy,
  type PolicyTerms,
  type PremiumRefund,
  refundOf,
  runningPolicies,
} from './bank/products/policies';
export { checkCredit, checkNumber, offeredCards, spendableOn } from './bank/products/purchases';
export * as consortium from './bank/products/quotas';
export { INTEREST_ABROAD } from './bank/products/savings';
export {
  arrivalOf,
  checkArrived,
  checkNoneIsComing,
  DAYS_ON_ITS_WAY,
  isBeingReplaced,
  replacePlastic,
  type Shipment,
  ship,
} from './bank/products/shipments';
export {
  callOffFor,
  discountOn,
  isAccepted,
  payerOf,
  pointsFor,
  type Slip,
  type SlipPaying,
  type SlipPayment,
  worthOfPoints,
} from './bank/products/slips';
export {
  freeRefundOf,
  isPromisedElsewhere,
  openRefundOf,
  promiseRefund,
  sendRefundTo,
  type TaxRefund,
} from './bank/products/tax-refund';
export { numberFor } from './bank/records';
export { type Answer, answer, answerAnyone, type CustomerVisit, type Visit } from './bank/requests/answer';
export { checkCode, countToday, SMS_CODE, sendCode } from './bank/requests/codes';
export type { FeatureSandbox } from './bank/requests/core-answers';
export { Page } from './bank/requests/letters';
export { greetedAs, loginRecords } from './bank/requests/login-records';
export { ANY, type Needs } from './bank/requests/needs';
export {
  blockPassword,
  checkNewPassword,
  checkPassword,
  isEasyToGuess,
  newPasswords,
  type Password,
  revokePassword,
} from './bank/requests/passwords';
export { isFor } from './bank/requests/read-request';
export { asRefusal, type Refusal, refusalOf, refuse, refuseForGood } from './bank/requests/refuse';
export type { Session } from './bank/requests/session';
export { checkTold, noteTold } from './bank/requests/told';
export {
  checkSeries,
  describeDays,
  nextDebit,
  type Repeated,
  repeat,
  repeatsBy,
  type Scheduled,
  SERIES_AHEAD,
} from './bank/schedule';
export {
  actLater,
  callOffOrder,
  checkDebit,
  dayOfOrder,
  type EndedOrder,
  endedOrdersOf,
  type GivenOrder,
  leaveUnsigned,
  needsAnother,
  ONE_SIGNATURE,
  partOfOrder,
  reviewOrder,
  tellGiver,
  type Unsigned,
  unsignedFor,
  waitingFor,
  whenOf,
} from './bank/signatures';
export { withState } from './bank/undo';
export { TOKEN_ISSUER } from './broker/broker';
export { type Heard, listen } from './broker/listener';
export { businesses, findBusiness } from './businesses';
export { isCampaigning } from './campaigns';
export { drawBanner } from './documents/banner';
export type { BankDocument } from './documents/document';
export { drawLogo, drawPdf, drawPng, drawQrCode } from './documents/draw';
export { readPdf } from './documents/read';
export { drawTextPdf } from './documents/text-pdf';
export {
  FINANCES_PATH,
  HOSTS,
  INSTITUTION_PAGES,
  LINK_HOST,
  LINK_PAGE,
  PENDENCIES,
  RELEASE_PATH,
  SMS_LINKS_PATH,
  WALLET_PATH,
} from './hosts';
export type { MenuEntry } from './menu/menu';
export * as openings from './opening';
export type { Product } from './opening/products';
export type { OpeningRequest } from './opening/requests';
export { requestAt } from './opening/start-at';
export { VEHICLE_MAKERS, worthOf } from './samples';
export * as catalogue from './shop/catalogue';
export { startSandbox } from './start';
export type { JourneyVisit, SandboxJourney } from './templates/describe';
export * as described from './templates/describe';
export * as paying from './templates/paying';
export { OPERATORS } from './templates/recharge';
