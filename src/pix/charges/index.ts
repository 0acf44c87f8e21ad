// For use by the other features of Pix. Importing this must not load any screens.
export { ChargeDates } from './ChargeSummary';
export { QrCodeCard } from './code/QrCodeCard';
export { LatestCharges } from './list/LatestCharges';
