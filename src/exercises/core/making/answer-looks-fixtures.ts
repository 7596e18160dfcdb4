/** For tests: the tricks by which a learner who skips the mathematics may still find the right answer. */
import type { MultipleChoiceExercise } from '../record/exercise';

const OFTEN = 0.7;

/** Gathers how the right answers to each kind of question look. */
export class AnswerLooks {
  private readonly seen = new Map<string, string[]>();

  add(question: string, exercise: MultipleChoiceExercise, texts: readonly string[], right: string): void {
    for (const [respect, look] of Object.entries(looksOf(exercise, texts, right))) {
      if (look === undefined) continue;
      const name = `${question}: ${respect}`;
      const looks = this.seen.get(name) ?? [];
      this.seen.set(name, looks);
      looks.push(look);
    }
  }

  /** Looks that tell the right answer nearly every time. */
  tricks(): string[] {
    return [...this.seen].flatMap(([name, looks]) =>
      [...new Set(looks)]
        .filter((look) => looks.length > 3 && looks.filter((other) => other === look).length > OFTEN * looks.length)
        .map((look) => `${name} gives the answer away: ${look}`),
    );
  }
}

/** Nothing for a respect in which the answers do not differ. */
function looksOf(exercise: MultipleChoiceExercise, texts: readonly string[], right: string) {
  const { description = '', generation, prompt } = exercise;
  const isSign = /^[<>=]$/.test(right);
  const sides = description.split(/\s*(?:□|__)\s*/);
  const numbers = description.split('; ');
  const row = right.split(' < ');
  return {
    place: generation?.optionOrder === 'fixed' ? `option ${texts.indexOf(right) + 1}` : undefined,
    sign: isSign ? right : undefined,
    notation: isSign && new Set(sides.map(isNumeral)).size > 1 ? right : undefined,
    order: row.length > 1 && numbers.length > 1 ? row.map((number) => numbers.indexOf(number) + 1).join() : undefined,
    unit: new Set(texts.map(unitOf)).size > 1 ? unitOf(right) : undefined,
    length: isSign
      ? lengthAmong(sides, { '<': sides[1], '>': sides[0] }[right])
      : lengthAmong(texts, /mayor/.test(prompt) ? right : undefined),
  };
}

function isNumeral(text: string): boolean {
  return /^[IVXLCDM]+$/.test(text);
}

/** "cm" of "450 cm", and "peso" of "5 pesos". */
function unitOf(text: string): string | undefined {
  return /^\d[\d ]* (\p{L}+?)s?$/u.exec(text)?.[1];
}

/** Whether the greatest number has more or fewer digits after its comma than others. */
function lengthAmong(numbers: readonly string[], greatest: string | undefined): string | undefined {
  if (greatest === undefined) return undefined;
  const lengthOf = (number: string) => number.split(',')[1]?.length ?? 0;
  const lengths = numbers.map(lengthOf);
  const [least, most] = [Math.min(...lengths), Math.max(...lengths)];
  if (least === most) return undefined;
  return { [least]: 'short', [most]: 'long' }[lengthOf(greatest)] ?? 'between';
}
