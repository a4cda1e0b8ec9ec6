/**
 * Types the package's default export; `indiaMap` uses only each location's `path`.
 */
declare module '@svg-maps/india' {
  const map: {
    label: string;
    viewBox: string;
    locations: { name: string; id: string; path: string }[];
  };
  export default map;
}
