/** For the text of a title: a voice takes "hasta 10 000" for 10 and 0. */
import { withoutGroups } from '@/exercises/core/numbers/number-format';
import { saidAs } from '@/platform/screen-reader';

export function spokenTitle(title: string) {
  const spoken = withoutGroups(title);
  return spoken === title ? undefined : saidAs(spoken);
}
