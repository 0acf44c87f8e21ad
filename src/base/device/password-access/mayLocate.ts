/** An iPhone asks its owner by itself. */
export const mayLocate = async (): Promise<boolean> => true;
