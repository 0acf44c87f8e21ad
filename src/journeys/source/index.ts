export { bankDay, describeDay, hasPassed } from './bankDay';
export { type CardPlan, CardPlans, planTerms, planTitle } from './CardPlans';
export { askCardCode, forgetCardCode, takeCardCode } from './card-code';
export { DayLine } from './DayLine';
export { SavingsNote } from './SavingsNote';
export { SourceLine } from './SourceLine';
export {
  accountName,
  BALANCE_TYPES,
  currentSource,
  describeSource,
  firstSource,
  type PaymentSource,
  type SourceCard,
  sourceId,
  sourceName,
  writePoints,
} from './source';
export { useDayInTime } from './useDayInTime';
export { accountSources, useMissingSavings, useSources } from './useSources';
