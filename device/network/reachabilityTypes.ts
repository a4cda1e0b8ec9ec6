/** Null while it is not known yet. */
export type Reachability = boolean | null;
