/**
 * Lists that scroll sideways inside swipeable tabs. On phones, the tabs would take a fast swipe from
 * React Native's own lists.
 */
export { FlatList, ScrollView } from 'react-native-gesture-handler';
