/** Whether the backend can be reached; null while this is unknown. */
export type Reachability = boolean | null;
