import { loadAsync } from 'expo-font';

/** Takes the packed files by the names that styles use; ends when texts can be drawn in them. */
export const loadTypefaces = (faces: Readonly<Record<string, number>>): Promise<void> =>
  loadAsync(faces);
