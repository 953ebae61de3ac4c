import { type ReactNode, useEffect, useState } from 'react';
import { View } from 'react-native';

import { getMMKVInstance } from '@/platform/fastStore';

type KeptRoomProps = {
  /** Whose room it is. */
  name: string;
  /** Nobody knows yet whether there is anything to show. */
  isLoading: boolean;
  children: ReactNode;
};

/** Keeps as much room as the card last had until it is known what it shows: what stands below doesn't move. */
export const KeptRoom = ({ name, isLoading, children }: KeptRoomProps) => {
  const key = `HOME_ROOM_${name}`;
  const [room] = useState(() => getMMKVInstance().getNumber(key) ?? 0);
  const [height, setHeight] = useState(room);
  useEffect(() => {
    if (!isLoading) getMMKVInstance().set(key, height);
  }, [isLoading, key, height]);
  return (
    <View
      style={isLoading && room > 0 ? { minHeight: room } : undefined}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
    >
      {children}
    </View>
  );
};
