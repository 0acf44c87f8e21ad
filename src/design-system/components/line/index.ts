export { ActionLine, type ActionLinePropsType } from './ActionLine';
export { ContainerLine, type ContainerLinePropsType, ContainerLineStyles, type ContainerLineStylesType } from './ContainerLine';
export { Divider, type DividerPropsType, DividerStyles, type DividerStylesType } from './Divider';
export { List, type ListPropsType } from './List';
export { getLineTypeData, getLineTypeStatus, type LineValue } from './line-value';
export { NavigationLine, type NavigationLinePropsType } from './NavigationLine';
export { type LinePropsType, SimpleLine } from './SimpleLine';
export { Spacer } from './Spacer';
export { TabularLine, type TabularLinePropsType, TabularLineStyles, type TabularLineStylesType } from './TabularLine';
