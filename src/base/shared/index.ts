export { CapitalizeHelper } from './CapitalizeHelper';
export { contains, isEmpty } from './lists';
export { ProductState } from './ProductState';
export { KovRemoteConfigManager, RemoteConfigService } from './remote-config';
export { sendUpperCasePiwikEvent } from './sendUpperCasePiwikEvent';
export { Base64Util, removePoint } from './texts';
