export { type CardPlan, CardPlans, planTerms, planTitle } from './CardPlans';
export { askCardCode, forgetCardCode, takeCardCode, withCardCode } from './card-code';
export { bankDay, DayLine, describeDay } from './DayLine';
export { SourceLine } from './SourceLine';
export {
  accountName,
  BALANCE_TYPES,
  describeSource,
  firstSource,
  type PaymentSource,
  type SourceCard,
  sourceId,
  sourceName,
  writePoints,
} from './source';
export { accountSources, useSources } from './useSources';
