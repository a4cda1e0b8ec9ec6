/** Browsers scroll the innermost list first. */
export { FlatList, ScrollView } from 'react-native';
