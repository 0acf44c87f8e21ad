export { Card, type CardPropsType, CardStyles, type CardStylesType } from './Card';
