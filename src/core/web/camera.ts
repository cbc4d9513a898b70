// an iPhone's web view asks for the permission itself when a form needs a photo
export const allowPhotosInForms = () => undefined;
