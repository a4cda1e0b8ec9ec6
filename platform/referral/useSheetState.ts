import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';

/**
 * State of a bottom sheet. Returns to `closed` when another screen opens, for example by a link: the
 * sheet would cover that screen.
 */
export function useSheetState<Value>(closed: Value) {
  const [state, setState] = useState(closed);
  const [initial] = useState(closed);
  const navigation = useNavigation();
  useEffect(() => navigation.addListener('blur', () => setState(initial)), [navigation, initial]);
  return [state, setState] as const;
}
