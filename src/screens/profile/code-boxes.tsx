/** A family code in six boxes: to read, and to type. */
import { useState } from 'react';
import { Text, TextInput, View } from 'react-native';
import { onboardingTitleStyle } from '@/app/ui/onboarding-fonts';

const CODE_LENGTH = 6;

export const isWholeCode = (code: string): boolean => code.length === CODE_LENGTH;

/** `next`: the box that the next digit goes into. */
function Boxes({ code, next }: { code: string; next?: number | undefined }) {
  return (
    <View className="w-full max-w-[340px] flex-row gap-2 self-center">
      {Array.from({ length: CODE_LENGTH }, (_, index) => {
        const look =
          index === next
            ? 'border-brand bg-white'
            : code[index]
              ? 'border-brand-line bg-brand-soft'
              : 'border-line bg-white';
        return (
          <View
            className={`h-[54px] flex-1 items-center justify-center rounded-control border-2 border-b-4 ${look}`}
            // biome-ignore lint/suspicious/noArrayIndexKey: a box is its place
            key={index}
          >
            <Text allowFontScaling={false} className="text-[28px] leading-[34px] text-ink" style={onboardingTitleStyle}>
              {code[index]}
            </Text>
          </View>
        );
      })}
    </View>
  );
}

export function InviteCode({ code }: { code: string }) {
  return (
    <View accessibilityLabel={`Código de invitación ${code}`} accessible role="img">
      <Boxes code={code} />
    </View>
  );
}

type CodeBoxesProps = { value: string; disabled: boolean; onChange: (code: string) => void };

/**
 * The field itself lies unseen over its boxes, and is not quite transparent: a screen reader passes over what nobody can
 * see. What is no digit falls out of a pasted code before it is cut.
 */
export function CodeBoxes({ value, disabled, onChange }: CodeBoxesProps) {
  const [focused, setFocused] = useState(false);
  return (
    <View>
      <View aria-hidden>
        <Boxes code={value} next={focused && !disabled ? Math.min(value.length, CODE_LENGTH - 1) : undefined} />
      </View>
      <TextInput
        accessibilityHint="Escribe o pega el código de seis números que te dio tu familia."
        accessibilityLabel="Código familiar de seis dígitos"
        autoComplete="off"
        className="absolute inset-0 opacity-1"
        editable={!disabled}
        inputMode="numeric"
        keyboardType="number-pad"
        onBlur={() => setFocused(false)}
        onChangeText={(text) => onChange(text.replace(/[^0-9]/g, '').slice(0, CODE_LENGTH))}
        onFocus={() => setFocused(true)}
        // Android draws the handle apart from the field. With `caretHidden` it goes, but so does the menu to paste.
        selectionHandleColor="transparent"
        value={value}
      />
    </View>
  );
}
