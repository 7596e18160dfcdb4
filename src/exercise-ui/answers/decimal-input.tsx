/** A decimal to be written with the keypad of the phone. A point becomes a comma; what is no number is not taken. */
import { useEffect, useRef } from 'react';
import { Text, TextInput, View } from 'react-native';
import { decimalInputDraft, MAX_DRAFT_LENGTH } from '@/exercises/core/numbers/exact-decimal';
import type { FractionValue } from '@/exercises/core/numbers/values';
import { decimalKeys } from '@/platform/decimal-keys';
import { giveWayToKeyboard } from '@/platform/keyboard-room';
import { useThemeColor } from '@/platform/theme-color';
import { FractionNotationView } from '../text/fraction-notation';
import { type AnswerInputProps, answerStateSuffix } from './answer-input';

/**
 * The field needs only the answer so far, not the exercise. FractionAsDecimalInput adds the
 * fraction it stands behind.
 */
type DecimalInputProps = Omit<AnswerInputProps<'decimal-input'>, 'exercise'> & {
  /** The narrow form that stands behind an equals sign. */
  compact?: boolean;
};

/**
 * Chosen by answerState; "open" stands for undefined, an answer not yet checked.
 */
const looks = {
  open: 'border-interactive bg-white text-ink',
  correct: 'border-[#9BD8B3] bg-[#EAF7EF] text-success',
  incorrect: 'border-[#E3A4A0] bg-danger-soft text-danger',
} as const;

/**
 * The field shows value.written and keeps no text of its own. A keystroke goes through edit to
 * onChange and comes back as a new value, so text that edit does not report does not stay in the
 * field.
 */
export function DecimalInput({ value, disabled, answerState, onChange, compact = false }: DecimalInputProps) {
  const field = useRef<TextInput>(null);
  // Runs once, when the field appears; a function that it returned would be run when the field
  // goes.
  useEffect(giveWayToKeyboard, []);
  useEffect(() => {
    // The keypad makes room for what the app says to the answer.
    if (disabled) field.current?.blur();
  }, [disabled]);
  // Passes on the text as decimalInputDraft gives it back, not as typed. The test is for
  // undefined, not for falsy, so an empty draft would still be reported and the field can be
  // emptied. Once disabled, nothing is reported, even if a change still arrives.
  const edit = (text: string) => {
    const written = decimalInputDraft(text);
    if (!disabled && written !== undefined) onChange({ type: 'decimal-input', written });
  };
  return (
    <TextInput
      accessibilityHint="Escribe las cifras y usa la coma o el punto para separar los decimales"
      accessibilityLabel={`Respuesta decimal${answerStateSuffix(answerState)}`}
      aria-disabled={disabled}
      autoComplete="off"
      className={`h-[56px] rounded-[10.5px] border-2 px-2 text-center font-extrabold ${compact ? 'w-[126px] text-2xl' : 'w-full text-3xl'} ${looks[answerState ?? 'open']}`}
      editable={!disabled}
      maxLength={MAX_DRAFT_LENGTH}
      onChangeText={edit}
      placeholder={compact ? 'Decimal' : 'Tu respuesta'}
      placeholderTextColor={useThemeColor('muted')}
      ref={field}
      selectTextOnFocus
      value={value?.written ?? ''}
      {...decimalKeys()}
    />
  );
}

/** "3/100 =" and the field behind it. */
export function FractionAsDecimalInput({ fraction, ...input }: DecimalInputProps & { fraction: FractionValue }) {
  // "compact" comes after the spread, so the narrow form holds whatever the caller passes.
  return (
    <View className="flex-row items-center justify-center gap-4 rounded-card bg-[#F5F5F5] px-3 py-5">
      <FractionNotationView fraction={fraction} />
      <Text className="text-3xl font-extrabold text-ink">=</Text>
      <DecimalInput {...input} compact />
    </View>
  );
}
