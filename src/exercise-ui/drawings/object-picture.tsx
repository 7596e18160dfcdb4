/** The catalogue of object pictures, with the words spoken for each. */
import apple from '@assets/learning/objects/apple.webp';
import ball from '@assets/learning/objects/ball.webp';
import bicycle from '@assets/learning/objects/bicycle.webp';
import book from '@assets/learning/objects/book.webp';
import bookBox from '@assets/learning/objects/book-box.webp';
import button from '@assets/learning/objects/button.webp';
import classroom from '@assets/learning/objects/classroom.webp';
import coin from '@assets/learning/objects/coin.webp';
import dog from '@assets/learning/objects/dog.webp';
import elephant from '@assets/learning/objects/elephant.webp';
import eraser from '@assets/learning/objects/eraser.webp';
import feather from '@assets/learning/objects/feather.webp';
import flourSack from '@assets/learning/objects/flour-sack.webp';
import mango from '@assets/learning/objects/mango.webp';
import movie from '@assets/learning/objects/movie.webp';
import paperSheet from '@assets/learning/objects/paper-sheet.webp';
import pencil from '@assets/learning/objects/pencil.webp';
import person from '@assets/learning/objects/person.webp';
import pumpkin from '@assets/learning/objects/pumpkin.webp';
import riceSack from '@assets/learning/objects/rice-sack.webp';
import roadCities from '@assets/learning/objects/road-cities.webp';
import room from '@assets/learning/objects/room.webp';
import runner from '@assets/learning/objects/runner.webp';
import schoolYear from '@assets/learning/objects/school-year.webp';
import ship from '@assets/learning/objects/ship.webp';
import train from '@assets/learning/objects/train.webp';
import truck from '@assets/learning/objects/truck.webp';
import watermelon from '@assets/learning/objects/watermelon.webp';
import { Image } from 'react-native';
import type { ObjectPictureId } from '@/exercises/core/record/presentations';

/**
 * Ties each object id to a bundled image and a Spanish phrase, and draws the image at a given
 * size. `objectPictures` is the single table behind it: `ObjectPicture` looks up the id there and
 * uses the image alone. It hides that image from screen readers, so the picture around it has to
 * carry the spoken words. The phrases are there for code that shows an object by itself and needs
 * a label for it.
 */
export type ObjectPictureEntry = Readonly<{ source: number; label: string }>;

/**
 * `satisfies` makes the type check fail when an id of `ObjectPictureId` has no entry or when an
 * entry has an unknown id, while the table keeps its own exact keys. A new object therefore needs
 * its id in that type, an import above and an entry here. Keys with a hyphen are quoted and differ
 * from the import names, as with 'rice-sack' and `riceSack`.
 */
export const objectPictures = {
  mango: { source: mango, label: 'Un mango' },
  ball: { source: ball, label: 'Una pelota' },
  book: { source: book, label: 'Un libro' },
  'rice-sack': { source: riceSack, label: 'Un saco de arroz' },
  watermelon: { source: watermelon, label: 'Una sandía' },
  bicycle: { source: bicycle, label: 'Una bicicleta' },
  dog: { source: dog, label: 'Un perro' },
  pencil: { source: pencil, label: 'Un lápiz' },
  eraser: { source: eraser, label: 'Una goma de borrar' },
  button: { source: button, label: 'Un botón' },
  'paper-sheet': { source: paperSheet, label: 'Una hoja de papel' },
  truck: { source: truck, label: 'Un camión cargado' },
  elephant: { source: elephant, label: 'Un elefante' },
  ship: { source: ship, label: 'Un barco' },
  train: { source: train, label: 'Un tren' },
  'flour-sack': { source: flourSack, label: 'Un saco de harina' },
  pumpkin: { source: pumpkin, label: 'Una calabaza' },
  'book-box': { source: bookBox, label: 'Una caja de libros' },
  'road-cities': { source: roadCities, label: 'Una carretera entre dos ciudades' },
  room: { source: room, label: 'Una habitación' },
  coin: { source: coin, label: 'Una moneda' },
  apple: { source: apple, label: 'Una manzana' },
  person: { source: person, label: 'Una persona' },
  feather: { source: feather, label: 'Una pluma' },
  classroom: { source: classroom, label: 'Un aula' },
  runner: { source: runner, label: 'Un niño corriendo' },
  'school-year': { source: schoolYear, label: 'Una mochila y un calendario' },
  movie: { source: movie, label: 'Palomitas y una claqueta' },
} satisfies Record<ObjectPictureId, ObjectPictureEntry>;

/** Decoration inside a larger picture. An id that an older exercise names and the catalogue lacks draws nothing. */
export function ObjectPicture({ object, size }: { object: ObjectPictureId; size: number }) {
  // The table's type promises an entry for every id, so the wider annotation is what keeps the
  // missing case visible to the type checker. At run time an unknown id gives undefined and the
  // component returns null, taking up no room. A known one is fitted inside a square of `size`
  // without being stretched, and appears at once because the fade is set to 0.
  const entry: ObjectPictureEntry | undefined = objectPictures[object];
  return entry ? (
    <Image
      aria-hidden
      fadeDuration={0}
      resizeMode="contain"
      source={entry.source}
      style={{ width: size, height: size }}
    />
  ) : null;
}
