// Names defined by the engagement service.

export const MIRVO_SERVICES = {
  MONITOR: 'monitor',
  USER_STATUS: 'userStatus',
  TALK_COORDINATOR: 'talkCoordinator',
  TALK_MESSENGER: 'talkMessenger',
  MIRVO_TALK_COORDINATOR: 'mirvoTalkCoordinator',
  MIRVO_TALK_MESSENGER: 'mirvoTalkMessenger',
  MIRVO_TALK_MEDIATOR: 'mirvoTalkMediator',
  MIRVO_DIGITAL_MARKETING: 'mirvoDigitalMarketing',
  ORVIK_COORDINATOR: 'orvikCoordinator',
} as const;

export const MIRVO_OPERATIONS = {
  SEND: 'send',
  STATE: 'state',
  CONNECT: 'connect',
  HEARTBEAT: 'heartbeat',
  DISCONNECT: 'disconnect',
  UPDATE_CONTENT_STATUS: 'updateContentStatus',
  INVITE_STATUS: 'inviteStatus',
  REQUEST_NEW_SESSION: 'requestNewSession',
  DIGEST_ATTENDANCES: 'digestAttendances',
  MESSAGE_STATUS: 'messageStatus',
  // `PUSH` and `TOAST` are types of content.
  PUSH: 'push',
  TOAST: 'toast',
} as const;

export const FILE_ATTACHER = {
  SERVICE: 'fileAttacher',
  START_UPLOAD_FILE: 'startUploadFile',
  START_DOWNLOAD_FILE: 'startDownloadFile',
  SEND_FILE_STATUS: 'sendFileStatus',
} as const;

export const MIRVO_API_VERSION = 320;

export const STATUS = {
  // For contents.
  RECEIVED: 'received',
  BLOCKED: 'blocked',
  REFUSED: 'refused',
  DISPLAYED: 'displayed',
  CLICKED: 'clicked',
  CLOSED: 'closed',
  IGNORED: 'ignored',
  // For invitations. They are sent in capital letters.
  ACCEPTED: 'accepted',
  REJECTED: 'rejected',
} as const;

/** Settings from the service, read with `session.parameter`. */
export const EXTRACTOR_PARAMS = {
  HEARTBEAT_INTERVAL: 'HEARTBEAT_INTERVAL',
  SESSION_TIME_INTERVAL: 'SESSION_TIME_INTERVAL',
  MIRVO_PILOT: 'MIRVO_PILOT',
  MINIMUM_APP_VERSION: 'MINIMUM_APP_VERSION',
  SEND_STATUS: 'SEND_STATUS',
  SEND_MONIT_ERROR: 'SEND_MONIT_ERROR',
  INTERACTIONS_BLOCKED_SCREENS_ON_ERROR: 'INTERACTIONS_BLOCKED_SCREENS_ON_ERROR',
  OPEN_SESSION: 'OPEN_SESSION',
  OPEN_SESSION_TYPE: 'OPEN_SESSION_TYPE',
  DEFAULT_ROOM_NAME: 'DEFAULT_ROOM_NAME',
  DISABLED_SERVICES: 'DISABLED_SERVICES',
  DISABLED_OPERATIONS: 'DISABLED_OPERATIONS',
  FILE_SIZE: 'FILE_SIZE',
  PART_SIZE: 'PART_SIZE',
  FILE_ATTACHER: 'FILE_ATTACHER',
} as const;

/** Settings that the service lists under just their name, without its own name and the bundle's. Read with `isSwitchedOn`. */
export const PLAIN_PARAMS = {
  ANSWER_MESSAGE: 'ANSWER_MESSAGE',
  AUTOMATIC_DOWNLOAD_ENABLE: 'AUTOMATIC_DOWNLOAD_ENABLE',
} as const;
