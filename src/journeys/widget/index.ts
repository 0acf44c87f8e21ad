export { defineWidget, type Widget, type WidgetViewProps } from './defineWidget';
export { sendEventWidgetClick, setWidgetContext } from './events';
export { HomeWidget } from './HomeWidget';
export { halvesSeen } from './seen';
export { useWidgetOpener } from './useWidgetOpener';
export { WidgetContent } from './WidgetContent';
export { useWidgetData, WidgetPlace } from './WidgetPlace';
