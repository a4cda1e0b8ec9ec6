/** Browsers announce texts with the role "alert" or "status" by themselves. */
export { Text as AnnouncedText } from 'react-native';
