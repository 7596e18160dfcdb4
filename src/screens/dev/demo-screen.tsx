/** Ways to begin the app again, and to the exercise catalogue. They only lead there: no learner's data changes. */
import { type Href, useRouter } from 'expo-router';
import { Back, Button, Copy, DemoNote, Heading, Screen } from '@/app/ui/ui-kit';

/**
 * Moves a tester to a starting page of the app, or opens the exercise catalogue on top of this
 * screen. A fresh start rebuilds the navigation stack through beginAt, while the catalogue is
 * pushed, so Back from there returns here.
 */
const scenarios = ['Estudiante nuevo, sin familiar', 'Lección empezada', 'Familiar conectado', 'Meta alcanzada'];

export function DemoScreen() {
  const router = useRouter();
  const beginAt = (start: Href) => {
    // Replace swaps only the top screen, so the ones beneath must go first or Back would lead into
    // them. With nothing to dismiss the step is skipped.
    if (router.canDismiss()) router.dismissAll();
    router.replace(start);
  };
  return (
    <Screen spacing={16}>
      <Back title="Herramientas del prototipo" />
      <Heading>Prueba otro comienzo</Heading>
      <Copy>Estos botones reemplazan únicamente los datos temporales de esta app.</Copy>
      <Button label="Probar ejercicios del epígrafe" onPress={() => router.push('/exercise-catalog')} secondary />
      {scenarios.map((label) => (
        <Button key={label} label={label} onPress={() => beginAt('/my-path')} secondary />
      ))}
      <Button label="Reiniciar desde la bienvenida" onPress={() => beginAt('/onboarding')} />
      <DemoNote>Los valores son ficticios. Puedes repetir cada recorrido sin afectar la app de estudiantes.</DemoNote>
    </Screen>
  );
}
