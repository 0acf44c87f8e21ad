/*
 * Requests the WhatsApp code, reading the token and device type afresh on each call.
 */
import { deviceType } from '../../core/variant';
import { withToken } from '../../guided/access';
import { sendWhatsappCode } from '../journey/operations';

export const sendCode = () => sendWhatsappCode(withToken({ codigoTipoEquipamento: deviceType() }));
