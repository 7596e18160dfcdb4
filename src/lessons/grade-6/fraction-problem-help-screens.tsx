/** Grade 6, help with each of the three fraction problems, on numbers of its own. */
import { Text, View } from 'react-native';
import { drawTimes } from '@/exercise-ui/text/draw-each';
import { ExampleCard } from '../page/lesson-frame';
import { Panel, Prose, Scene } from '../page/scene';
import { Caption } from './fraction-drawings';
import { Equation, questionLook, StepCard, WithFractions } from './fraction-problem-pieces';

/**
 * The question, the spoken text, the boxes and the equations each carry the example as literals,
 * so they change together. The boxes show what the two steps work out: 33 : 3 = 11 fills each of
 * three groups, and two of them make 11 · 2 = 22.
 */
export function FindFractionPartHelp() {
  return (
    <Scene title="¿Cómo hallar una fracción de una cantidad?">
      <WithFractions className={questionLook} text="¿Cuánto es 2/3 de 33?" />
      <Prose text="El denominador dice en cuántos grupos iguales se divide el total. El numerador dice cuántos grupos tomamos." />
      <ExampleCard spoken="33 se reparte en tres grupos iguales de once. Tomamos dos grupos, que son veintidós.">
        <GroupBoxes count={3} taken={2} value={11} />
        <Caption text="3 grupos iguales · tomamos 2" />
      </ExampleCard>
      <StepCard number={1} title="Halla cuánto vale un grupo">
        <Equation text="33 : 3 = 11" />
      </StepCard>
      <StepCard number={2} title="Toma los 2 grupos que se piden">
        <Equation text="11 · 2 = 22" />
      </StepCard>
      <Conclusion text="2/3 de 33 es 22" />
    </Scene>
  );
}

/**
 * The grid, the fraction and the simplifying step all tell of 6 out of 16: dividing both by 2
 * gives 3/8. The width of the grid follows from its counters, four of 28 with three gaps of 12: 4
 * · 28 + 3 · 12 = 148. A change of size or gap needs a new width, or the rows no longer hold four.
 * Counters are numbered from 0, so `counter < 6` colours the first row and two of the second.
 */
export function FindFractionFromPartHelp() {
  return (
    <Scene title="¿Cómo expresar una parte como fracción?">
      <Text className={questionLook}>¿Qué parte es 6 de 16?</Text>
      <Prose text="La parte va arriba y el total, abajo. Después simplifica, si se puede." />
      <ExampleCard spoken="Una cuadrícula de dieciséis partes iguales tiene seis destacadas. Seis dieciseisavos se simplifica a tres octavos.">
        {/* Exactly as wide as four counters, on every phone. */}
        <View className="flex-row flex-wrap self-center" style={{ width: 148, gap: 12 }}>
          {drawTimes(16, (counter) => (
            <View
              className={`rounded-full border-2 ${counter < 6 ? 'border-brand' : 'border-secondary bg-white'}`}
              style={{ width: 28, height: 28, ...(counter < 6 && { backgroundColor: '#7DB2EC' }) }}
            />
          ))}
        </View>
        <Caption text="6 partes de un total de 16" />
      </ExampleCard>
      <Panel label="Parte sobre total: 6 sobre 16.">
        <Text className="text-center text-lg font-bold text-ink">Parte sobre total</Text>
        <Equation text="6/16" />
      </Panel>
      <StepCard number={1} title="Simplifica los dos números entre 2">
        <Equation text="6 : 2 = 3" />
        <Equation text="16 : 2 = 8" />
      </StepCard>
      <Conclusion text="6 de 16 es 3/8" />
    </Scene>
  );
}

/**
 * The reverse of finding a part: the known 8 is divided by the numerator, not the denominator,
 * since it fills 2 groups. 8 : 2 = 4 is one group, and 4 · 7 = 28 is the total. Going back, 28 : 7
 * · 2 is 8 again.
 */
export function FindFractionTotalHelp() {
  return (
    <Scene title="¿Cómo hallar el total?">
      <WithFractions className={questionLook} text="8 es 2/7 del total." />
      <Prose text="El numerador dice cuántos grupos conoces. Halla cuánto vale uno. Después cuenta todos los grupos: los dice el denominador." />
      <ExampleCard spoken="De siete grupos iguales, dos son ocho. Cada grupo vale cuatro. Los siete son veintiocho.">
        <GroupBoxes count={7} taken={2} value={4} />
        <Caption text="2 grupos conocidos = 8 · buscamos 7 grupos" />
      </ExampleCard>
      <StepCard number={1} title="Halla cuánto vale cada uno de los 2 grupos">
        <Equation text="8 : 2 = 4" />
      </StepCard>
      <StepCard number={2} title="Multiplica por los 7 grupos del total">
        <Equation text="4 · 7 = 28" />
      </StepCard>
      <Conclusion text="8 es 2/7 de 28" />
    </Scene>
  );
}

/** Equal groups of `value`, the first of them taken. */
function GroupBoxes({ count, taken, value }: { count: number; taken: number; value: number }) {
  // Groups are numbered from 0, so `group < taken` marks exactly the first `taken` boxes; with 0
  // none is marked. Each box shows the same value, and the total is left to the text around: 3
  // boxes of 11 stand for 33, 7 boxes of 4 for 28. The boxes share the width of the row equally,
  // and `min-w-0` lets them shrink below the width of their number when there are many.
  return (
    <View className="flex-row gap-1.5">
      {drawTimes(count, (group) => (
        <View
          className={`h-14 min-w-0 flex-1 items-center justify-center rounded-[10px] border-2 ${group < taken ? 'border-brand bg-brand-soft' : 'border-line bg-paper'}`}
        >
          <Text className={`text-2xl font-extrabold ${group < taken ? 'text-brand' : 'text-secondary'}`}>{value}</Text>
        </View>
      ))}
    </View>
  );
}

/**
 * The same string is shown and given to the panel as its label, so the two cannot differ. The text
 * is plain: a fraction such as 2/3 keeps its slash here, unlike in `WithFractions`.
 */
function Conclusion({ text }: { text: string }) {
  return (
    <Panel label={text}>
      <Text className="text-center text-2xl font-extrabold text-ink">{text}</Text>
    </Panel>
  );
}
