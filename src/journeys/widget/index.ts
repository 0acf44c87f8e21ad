export { defineWidget, type Widget, type WidgetViewProps } from './defineWidget';
export { sendEventWidgetClick, setWidgetContext } from './events';
export { openFromWidget } from './openFromWidget';
export { halvesSeen } from './seen';
export { WidgetContent } from './WidgetContent';
export { useWidgetData, WidgetPlace } from './WidgetPlace';
