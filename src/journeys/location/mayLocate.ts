/** An iPhone asks its owner by itself. */
export const mayLocate = async (): Promise<boolean> => true;

/** Without asking. Only Android tells. */
export const isLocationGranted = async (): Promise<boolean> => false;
