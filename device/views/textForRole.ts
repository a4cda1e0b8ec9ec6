import { Text, type TextProps } from 'react-native';
import { AnnouncedText } from './AnnouncedText';

/**
 * Returns the component that has to render a text with these properties. The roles "alert" and "status"
 * make the screen reader say the text when it appears. Only texts may have them: Android ignores these
 * roles of other views.
 */
export const textForRole = ({ role, accessibilityRole }: TextProps) =>
  role === 'alert' || role === 'status' || accessibilityRole === 'alert' ? AnnouncedText : Text;
