/** The keys for decimal answers: large, and always at the same place. */
import Delete from 'lucide-react-native/icons/delete';
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/app/ui/icon';
import { ERASE, keyRows, type NotebookKey } from './notebook-keys';

/**
 * Lays the key rows out as buttons of equal width and reports each press to the parent. It holds
 * no answer and refuses no key; what a press does to the text is decided outside.
 */
const spokenKeys: Partial<Record<NotebookKey, string>> = { [ERASE]: 'Borrar', ',': 'Coma' };

/**
 * Keys without a spoken name are announced as they are: '7' is read as '7', the erase key as
 * 'Borrar'. The first key of a row identifies that row, so the rows must start with different
 * keys.
 */
export function NotebookKeypad({ onPress }: { onPress: (key: NotebookKey) => void }) {
  return (
    <View className="gap-1.5" testID="notebook-keypad">
      {keyRows.map((row) => (
        <View className="flex-row gap-1.5" key={row[0]}>
          {row.map((key) => (
            <Pressable
              accessibilityLabel={spokenKeys[key] ?? key}
              className="h-[52px] flex-1 items-center justify-center rounded-control border border-b-[3px] border-interactive bg-white active:bg-brand-soft"
              key={key}
              onPress={() => onPress(key)}
              role="button"
            >
              {key === ERASE ? (
                <Icon icon={Delete} size={26} />
              ) : (
                <Text className="text-2xl font-bold text-ink">{key}</Text>
              )}
            </Pressable>
          ))}
        </View>
      ))}
    </View>
  );
}
