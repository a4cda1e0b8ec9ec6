/** Under these names the details of a document are held, and configured. */
export const DOB = 'dob';
export const STATE = 'state';
