/** Where the backend is reached; a setting of the build. */
export const backendOrigin = process.env.EXPO_PUBLIC_ORIGIN || 'https://raratarvine.example';
