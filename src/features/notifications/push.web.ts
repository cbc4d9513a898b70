// the app gets notifications on phones only
export const whenNotificationOpened = () => undefined;
export const readPushId = async (): Promise<string | undefined> => undefined;
export const nameNotifications = () => undefined;
