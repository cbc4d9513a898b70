// the app gets notifications on phones only
export const openTapped = () => undefined;
export const whenNotificationTapped = () => undefined;
export const readPushId = async (): Promise<string | undefined> => undefined;
export const nameNotifications = () => undefined;
