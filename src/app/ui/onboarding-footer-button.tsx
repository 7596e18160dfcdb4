/** The one large action at the foot of onboarding, result and question screens. */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { Pressable } from 'react-native';
import { FittingText } from '@/platform/fitting-text';
import { Icon } from './icon';
import { oncePerTap } from './once-per-tap';

type FooterButtonProps = {
  label: string;
  onPress: () => void;
  disabled?: boolean | undefined;
  wide?: boolean | undefined;
  showArrow?: boolean | undefined;
};

export function OnboardingFooterButton({
  label,
  onPress,
  disabled = false,
  wide = false,
  showArrow = true,
}: FooterButtonProps) {
  const width = wide ? 'w-[88%] max-w-[280px]' : 'w-[70%] max-w-[220px]';
  const look = disabled
    ? 'border-brand-disabled bg-brand-disabled'
    : 'border-brand-pressed bg-brand active:bg-brand-pressed';
  return (
    <Pressable
      accessibilityLabel={label}
      className={`mb-2 min-h-[60px] flex-row items-center justify-center gap-1.5 self-center rounded-full border-b-[3px] px-5 ${width} ${look}`}
      disabled={disabled}
      // After "Comprobar" the same place says "Continuar": what was answered is to be read first.
      onPress={oncePerTap(onPress)}
      role="button"
    >
      <FittingText className="shrink text-center text-xl font-bold text-white" minimumFontScale={0.8}>
        {label}
      </FittingText>
      {showArrow && <Icon color="white" icon={ChevronRight} size={22} strokeWidth={3} />}
    </Pressable>
  );
}
