/** How a lesson stands, in the words and colours of every page that shows it. */
import { Text, View } from 'react-native';
import { gradeColorCycle, gradePresentation } from '@/app/onboarding/grade-presentation';
import { type EpigraphStatus, epigraphProgressLabel } from '@/learning/lessons/class-progress';

const looks: Record<EpigraphStatus, string> = {
  completed: 'text-success',
  'needs-assessment': 'text-warning',
  'in-progress': 'text-brand',
  'not-started': 'text-secondary',
};

export function statusLook(status: EpigraphStatus | undefined): string {
  return status && status !== 'not-started' ? `font-semibold ${looks[status]}` : looks['not-started'];
}

export function statusText(status: EpigraphStatus | undefined): string {
  return status ? epigraphProgressLabel(status) : 'Próximamente';
}

/** The slots of a chapter take the colours of the grades in turn. */
export function SlotBadge({ slot }: { slot: number }) {
  const grade = gradeColorCycle[slot % gradeColorCycle.length] ?? 2;
  const { background, foreground } = gradePresentation[grade];
  return (
    <View
      aria-hidden
      className="size-[42px] items-center justify-center rounded-full"
      style={{ backgroundColor: background }}
    >
      <Text className="text-lg font-extrabold" style={{ color: foreground }}>
        {slot + 1}
      </Text>
    </View>
  );
}
