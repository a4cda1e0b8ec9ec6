/** Under these names the details of a document are held, and configured. */
export const NAME = 'name';
export const DOB = 'dob';
export const STATE = 'state';
export const DOCUMENT_NUMBER = 'documentNumber';
