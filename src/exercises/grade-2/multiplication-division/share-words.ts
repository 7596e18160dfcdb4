/** The words for things that are shared out, and for what they are shared into. */
import type { ObjectPictureId, ShareContainer } from '../../core/record/presentations';

const plate: ShareContainer = { kind: 'plate', one: 'plato', many: 'platos' };
const box: ShareContainer = { kind: 'box', one: 'caja', many: 'cajas' };

const nouns: Partial<Record<ObjectPictureId, { many: string; feminine: boolean }>> = {
  mango: { many: 'mangos', feminine: false },
  apple: { many: 'manzanas', feminine: true },
  ball: { many: 'pelotas', feminine: true },
  pencil: { many: 'lápices', feminine: false },
  book: { many: 'libros', feminine: false },
};

/** Fruit lies on plates, anything else in boxes. */
export function containerFor(object: ObjectPictureId): ShareContainer {
  return object === 'mango' || object === 'apple' ? plate : box;
}

/** "las 12 manzanas", "los 3 platos", "plato", "Cuántas". */
export function shareWords(object: ObjectPictureId, total: number, count: number) {
  const { many, feminine } = nouns[object] ?? { many: 'objetos', feminine: false };
  const container = containerFor(object);
  return {
    cosas: `${feminine ? 'las' : 'los'} ${total} ${many}`,
    recipientes: `${container.kind === 'plate' ? 'los' : 'las'} ${count} ${container.many}`,
    recipiente: container.one,
    cuantos: feminine ? 'Cuántas' : 'Cuántos',
  };
}
