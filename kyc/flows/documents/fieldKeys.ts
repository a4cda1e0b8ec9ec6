/** Keys of the date of birth and the state, in a document's details and in the configuration. */
export const DOB = 'dob';
export const STATE = 'state';
