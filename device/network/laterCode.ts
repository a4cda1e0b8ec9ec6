// A phone has all of the code from the start.
export {};
