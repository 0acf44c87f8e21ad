export {
  PickerBoxStyles as DateFieldStyles,
  type PickerBoxStylesType as DateFieldStylesType,
} from '../field/PickerBox';
export { CalendarMonth, type CalendarMonthProps } from './CalendarMonth';
export { DateField, type DateFieldPropsType } from './DateField';
export { MonthList } from './MonthList';
export { MonthSelector, type MonthSelectorPropsType } from './MonthSelector';
export { openCalendar } from './openCalendar';
export type { CalendarRequest, DateKind } from './request';
export { YearSelector, type YearSelectorPropsType } from './YearSelector';
