/**
 * Portuguese texts about a device's waiting period and its limits.
 */
export const LIMITED_MOVEMENT = 'Movimentação limitada.';
export const ALERT_DEVICE_WAITING_PERIOD = 'Alerta de dispositivo em carência.';
export const KNOWN_MORE = 'Saiba mais';
