/** The card that closes a page on fractions with what it has shown. */
import type { ReactNode } from 'react';
import { View } from 'react-native';

export function FractionConclusionCard({ children }: { children: ReactNode }) {
  return (
    <View className="justify-center px-4 py-3" style={card}>
      <View style={disc} />
      <View className="shrink">{children}</View>
    </View>
  );
}

const card = {
  minHeight: 64,
  overflow: 'hidden',
  borderRadius: 24,
  borderWidth: 1,
  borderColor: '#A9CBF7',
  borderBottomWidth: 3,
  borderBottomColor: '#8FB8EE',
  backgroundColor: '#EAF3FF',
  boxShadow: '0 4px 8px #195DB514',
} as const;

/** Only its lower left part shows. */
const disc = {
  pointerEvents: 'none',
  position: 'absolute',
  top: -32,
  right: -20,
  width: 112,
  height: 112,
  borderRadius: 56,
  backgroundColor: '#DCEBFF',
} as const;
