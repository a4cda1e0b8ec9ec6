/** What the phone covers of its window, known before anything is drawn. */
export { initialWindowMetrics as windowMetrics } from 'react-native-safe-area-context';
