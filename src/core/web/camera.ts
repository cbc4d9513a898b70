// the web view of an iPhone asks by itself, when a form wants a photo
export const allowPhotosInForms = () => undefined;
