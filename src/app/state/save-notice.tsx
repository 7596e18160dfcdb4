/**
 * Tells the learner, over whatever screen, that their last tap could not be saved. It goes with the next one that is. When
 * two in a row could not, the phone is full: another try won't help.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

export function SaveNotice({ error }: { error: unknown }) {
  const { top } = useSafeAreaInsets();
  const [closed, setClosed] = useState<unknown>();
  const [latest, setLatest] = useState({ error, isRepeated: false });
  if (error !== latest.error) setLatest({ error, isRepeated: error !== undefined && latest.error !== undefined });
  return (
    // The region stands before the notice does: only then is it surely heard.
    <View
      aria-live="assertive"
      className="absolute inset-x-0 items-center px-5"
      collapsable={false}
      pointerEvents="box-none"
      role="alert"
      style={{ top: top + 8 }}
    >
      {error !== undefined && error !== closed && (
        <View className="w-full max-w-md flex-row items-center gap-2 rounded-card border border-b-[3px] border-achievement-line bg-warning-soft py-2 pr-2 pl-4">
          <Text className="flex-1 text-base font-bold text-warning">
            {latest.isRepeated
              ? 'Pimu no puede guardar. Pide a una persona adulta que libere espacio.'
              : 'Pimu no pudo guardar esto. Inténtalo otra vez.'}
          </Text>
          <Pressable
            className="min-h-[48px] justify-center rounded-control px-3 active:bg-achievement-soft"
            onPress={() => setClosed(error)}
            role="button"
          >
            <Text className="text-base font-extrabold text-warning">Entendido</Text>
          </Pressable>
        </View>
      )}
    </View>
  );
}
