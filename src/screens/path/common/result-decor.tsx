/** What makes the results of a practice and of an exam one family: soft circles behind the page, sparkles round a success. */
import Sparkle from 'lucide-react-native/icons/sparkle';
import { View } from 'react-native';
import { usePageSize } from '@/platform/page-size';

/** How wide a page gets; beside it, a wide window shows only its ground. */
const PAGE_WIDTH = 504;

/** Reaches to both sides of the window, where the soft circles hang over its edges. */
export function ResultBackdrop({ near, far }: { near: string; far: string }) {
  const { width } = usePageSize();
  const beside = Math.min(0, (PAGE_WIDTH - width) / 2);
  return (
    <View
      aria-hidden
      className="absolute inset-y-0 overflow-hidden"
      pointerEvents="none"
      style={{ left: beside, right: beside }}
    >
      <View className="absolute -top-16 -right-20 size-[210px] rounded-full" style={{ backgroundColor: near }} />
      <View className="absolute top-56 -left-24 size-[180px] rounded-full" style={{ backgroundColor: far }} />
    </View>
  );
}

/** Stand at two corners of the view that they are in. */
export function ResultSparkles() {
  return (
    <View aria-hidden className="absolute inset-0" pointerEvents="none">
      <View className="absolute top-1 -left-3">
        <Sparkle color="#E5A50A" fill="#FFC83D" size={28} />
      </View>
      <View className="absolute -right-4 bottom-6">
        <Sparkle color="#195DB5" fill="#6AA5E8" size={24} />
      </View>
    </View>
  );
}
