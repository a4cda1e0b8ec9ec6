/*
 * Shows the quality of the connection as an icon. The last strength received from the event bus is
 * kept in state, and `QUALITIES` maps it to a picture and a label for screen readers. Until the
 * first event arrives, the round holder is empty and is called "Connection".
 */
import { ping } from '@app/assets/images';
import { Image } from '@app/ui/Image';
import { EM_UI_EVENTS, type UiEventPayloads, uiEventEmitter } from '@platform/core/eventBus';
import { normalize } from '@platform/core/screen';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

/**
 * Taken from the payload of the event, so a strength added there makes `QUALITIES` incomplete and
 * fails to compile.
 */
type Strength = UiEventPayloads['PING_STRENGTH']['pingStrength'];

/** The strengths describe the latency: "LOW" means a good connection. */
const QUALITIES: Readonly<Record<Strength, { icon: keyof typeof ping; label: string }>> = {
  NONE: { icon: 'LOW', label: 'Good connection' },
  LOW: { icon: 'LOW', label: 'Good connection' },
  WEAK: { icon: 'AVERAGE', label: 'Fair connection' },
  HIGH: { icon: 'HIGH', label: 'Weak connection' },
  NO_INTERNET: { icon: 'RECONN', label: 'No connection' },
};

export function PingTime() {
  const [strength, setStrength] = useState<Strength | null>(null);
  useEffect(
    () =>
      uiEventEmitter.on(EM_UI_EVENTS.GAME_TABLE.PING_STRENGTH, ({ pingStrength }) =>
        setStrength(pingStrength),
      ),
    [],
  );
  // `null` is passed on and leaves the holder empty. A strength that is not in the table at run
  // time is treated as no connection.
  const quality = strength && (QUALITIES[strength] ?? QUALITIES.NO_INTERNET);
  return (
    <View accessible accessibilityLabel={quality?.label ?? 'Connection'} style={styles.holder}>
      {quality && <Image source={ping[quality.icon]} style={styles.icon} />}
    </View>
  );
}

/**
 * The negative `scaleX` mirrors the holder together with the icon inside it.
 */
const styles = StyleSheet.create({
  holder: {
    width: normalize(36),
    height: normalize(36),
    marginHorizontal: normalize(4),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: normalize(18),
    borderWidth: 1,
    borderColor: 'rgba(128, 128, 128, 0.4)',
    backgroundColor: '#0B0418',
    transform: [{ scaleX: -1 }],
  },
  icon: { width: normalize(25), height: normalize(25) },
});
