/** Origin of the backend's URLs, set at build time. */
export const backendOrigin = process.env.EXPO_PUBLIC_ORIGIN || 'https://raratarvine.example';
