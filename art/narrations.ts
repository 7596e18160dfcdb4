/**
 * What the voice says on each explanation page: for the ear, and with the very numbers of the page. A new line is a
 * pause, in which the eye finds the next drawing. After a change, `node art/run.mjs narrate` speaks the text again.
 */
import type { narratedPages } from '../src/lessons/narration';

/**
 * Taken from the table itself, so lesson and page names are kept in one place and the compiler
 * compares this text with them. The import is of the type only and leaves nothing behind at run
 * time. Each lesson there holds a list of page names, which is why `[number]` below yields the
 * names allowed for that lesson.
 */
type Narrated = typeof narratedPages;

/**
 * The type asks for every lesson and every page of the table: leaving one out, misspelling it or
 * adding an unlisted one does not compile. The keys also form the name of the recording, so a
 * renamed page needs a new recording and its old file removed. The lines are joined with line
 * breaks, spoken, and stored in the MP3; changing even a comma makes the test fail until the page
 * is spoken again. Write numbers and Roman letters as they sound, as in 'La ve vale cinco', and
 * keep a page between 10 and 40 seconds.
 */
export const narrations: {
  readonly [Lesson in keyof Narrated]: Readonly<Record<Narrated[Lesson][number], readonly string[]>>;
} = {
  'math-2-adicion-sustraccion-hasta-100/adicion-y-sustraccion': {
    'as2-make-ten': [
      'La barra tiene diez casillas. Seis son azules: son las que tienes. Cuatro son blancas: son las que faltan para diez.',
      'Si a diez le quitas una parte, esa parte y lo que queda también forman diez.',
      'Diez menos seis es cuatro. Seis y cuatro forman diez. Si quitas seis, quedan cuatro.',
      'También puedes sumar tres números. Cinco más tres es ocho. Ocho más dos es diez.',
    ],
    'as2-within-ten': [
      'Sumar es juntar. Tienes uno y juntas dos más. Ahora hay tres.',
      'Restar es quitar. Tienes tres y quitas dos. Queda uno.',
      '¿Falta un número en una suma? Resta. Tres menos uno es dos. Si el total va delante, haz lo mismo.',
      '¿Falta lo que se quita? Resta también.',
      'Pero si falta el primero de una resta, suma. Dos más uno es tres.',
      'Y si pasas de diez, primero forma diez. Seis más cuatro es diez. Diez más uno es once.',
    ],
    'as2-numbers': [
      'Una tira de diez cuadraditos es una decena. Cada cuadradito suelto es una unidad.',
      'Cuenta las tiras: diez, veinte, treinta.',
      'Ahora, los sueltos: treinta y uno, treinta y dos, treinta y tres, treinta y cuatro, treinta y cinco, treinta y seis.',
      'Seis unidades y tres decenas también son treinta y seis. Las decenas se escriben primero.',
    ],
    'as2-neighbors': [
      'El antecesor va justo antes y tiene uno menos. El sucesor va justo después y tiene uno más.',
      'Mira los vecinos del treinta y uno. Antes va el treinta. Después va el treinta y dos.',
      'A veces cambia la decena. Después del noventa y nueve va el cien.',
    ],
    'as2-compare': [
      'Mira primero las decenas. El nueve no tiene decenas. El doce tiene una. Nueve es menor que doce.',
      'Si las decenas son iguales, mira las unidades. Sesenta y cuatro es menor que sesenta y ocho, porque cuatro unidades son menos que ocho.',
      'Ahora mira los signos. La punta señala el menor.',
    ],
    'as2-tens': [
      'Si sumas diez, hay una decena más. Si restas diez, hay una decena menos. Las unidades no cambian.',
      'Cuenta hacia adelante: siete, diecisiete, veintisiete, treinta y siete. El siete no cambia.',
      'Ahora, hacia atrás: cuarenta, treinta, veinte, diez. El cero no cambia.',
    ],
    'as2-no-cross': [
      'Cuando no pasas de decena, solo cambian las unidades.',
      'Treinta más nueve es treinta y nueve. Las tres decenas no cambian.',
      'Cuarenta y nueve menos nueve es cuarenta. Las cuatro decenas no cambian.',
      'Al sumar, el orden no importa. Treinta más nueve es lo mismo que nueve más treinta.',
    ],
    'as2-no-cross-missing': [
      'Las decenas no cambian. Mira las unidades.',
      '¿Treinta más cuánto es treinta y nueve? De cero a nueve unidades van nueve. Falta el nueve.',
      'En la resta había nueve unidades y quedan cero. También falta el nueve.',
      'Si falta el primero de una resta, suma. Treinta más nueve es treinta y nueve. Falta el treinta y nueve.',
    ],
    'as2-cross-add': [
      'Llena la barra hasta diez. Después suma lo que sobra.',
      'Tres azules y siete amarillas llenan una barra: diez. Sobra una amarilla. En total hay once.',
      'Por eso, el ocho se separa en siete y uno. Tres más siete es diez. Diez más uno es once.',
      'Con tres números, busca dos que formen diez. Al final suma el otro.',
    ],
    'as2-cross-add-missing': [
      'Cuenta primero hasta diez. Después cuenta de diez hasta el total.',
      '¿Tres más cuánto es once? De tres a diez van siete. De diez a once va uno. Siete más uno es ocho. Falta el ocho.',
      'Si falta el primer número, resta. Once menos ocho es tres. Falta el tres.',
    ],
    'as2-cross-subtract': [
      'Quita hasta llegar a diez. Después quita el resto.',
      'Hay once casillas y quitas las dos rojas. Quitas una: quedan diez. Quitas otra: quedan nueve.',
      'Por eso, el dos se separa en uno y uno. Once menos uno es diez. Diez menos uno es nueve.',
    ],
    'as2-cross-subtract-missing': [
      'Lo que queda y lo que se quitó forman juntos el primer número.',
      '¿Once menos cuánto es nueve? De once a diez quitas uno. De diez a nueve quitas uno. Uno más uno es dos. Falta el dos.',
      'Si falta el primer número, suma. Nueve más dos es once. Falta el once.',
    ],
    'as2-two-digit': [
      'Llega primero a la decena. Después suma o resta lo que falta.',
      'Vamos a sumar ochenta y dos más nueve. Ochenta y dos más ocho es noventa. Noventa más uno es noventa y uno.',
      'Vamos a restar noventa y dos menos siete. Noventa y dos menos dos es noventa. Noventa menos cinco es ochenta y cinco.',
    ],
    'as2-two-digit-missing': [
      'Ve primero hasta la decena. Después sigue hasta el otro número.',
      '¿Ochenta y dos más cuánto es noventa y uno? De ochenta y dos a noventa van ocho. De noventa a noventa y uno va uno. Falta el nueve.',
      '¿Noventa y dos menos cuánto es ochenta y cinco? Hasta noventa quitas dos. Hasta ochenta y cinco quitas cinco. Falta el siete.',
    ],
  },
  'math-3-numeros-naturales-hasta-10000/numeros-naturales': {
    'nat3-multiples': [
      'Al contar, suma siempre lo mismo.',
      'De cien en cien: nueve mil setecientos, nueve mil ochocientos, nueve mil novecientos, diez mil.',
      'En la recta, cuenta los saltos desde la izquierda. De nueve mil a diez mil hay diez saltos iguales de cien. Con tres saltos llegas a nueve mil trescientos.',
    ],
    'nat3-is-multiple': [
      'Mira en cuántos ceros termina el número.',
      'Un múltiplo de diez termina en un cero por lo menos, como dos mil cuatrocientos setenta.',
      'Un múltiplo de cien termina en dos ceros por lo menos. Seis mil cuatrocientos, sí. Seis mil cuatrocientos treinta, no.',
      'Un múltiplo de mil termina en tres ceros por lo menos. Mil, sí. Mil quinientos, no.',
    ],
    'nat3-regroup': [
      'Diez unidades forman una decena. Diez decenas forman una centena. Diez centenas forman un millar.',
      'Para agrupar treinta unidades, haz grupos de diez. Treinta entre diez es tres. Son tres decenas.',
      'Para desagrupar cinco decenas, multiplica. Cinco por diez es cincuenta. Son cincuenta unidades.',
    ],
    'nat3-compose': [
      'Cada cifra vale según su lugar. En un lugar vacío se escribe cero.',
      'Seiscientos más ocho es seiscientos ocho. No hay decenas. En su lugar va un cero.',
      'Ahora mira el setecientos cuarenta y siete. El primer siete vale setecientos. El último siete vale siete.',
    ],
    'nat3-read': [
      'Escribe en orden los millares, las centenas, las decenas y las unidades. Pon un cero en cada lugar que no se nombra.',
      'Seis mil cuatrocientos doce tiene seis millares, cuatro centenas, una decena y dos unidades.',
      'En tres mil siete no se nombran centenas ni decenas. Van dos ceros.',
    ],
    'nat3-neighbors': [
      'El antecesor tiene uno menos. El sucesor tiene uno más.',
      'Mira el cuatro mil quinientos treinta y seis. Solo cambian las unidades.',
      'A veces cambian más cifras. Justo antes de dos mil cuatrocientos ochenta está dos mil cuatrocientos setenta y nueve.',
      'Y justo antes de mil está novecientos noventa y nueve.',
    ],
    'nat3-compare': [
      'El número con más lugares es mayor. Novecientos ochenta y siete tiene tres lugares. Mil veinticuatro tiene cuatro: es mayor.',
      'Si tienen los mismos lugares, compara desde la izquierda. Los dos tienen cuatro millares y seis centenas.',
      'Mira las cifras amarillas. Ocho decenas son más que dos decenas. Por eso, cuatro mil seiscientos ochenta y dos es mayor.',
    ],
    'nat3-order': [
      'Con menos lugares, el número es menor. Mil doscientos cincuenta tiene cuatro lugares: va al final.',
      'Si tienen los mismos lugares, compara desde la izquierda. Todos tienen seis millares. Primero van los que tienen una centena.',
      'Escribe cada vez el menor de los que quedan.',
    ],
    'nat3-sequence': [
      'La regla dice cuánto sumas o restas para llegar al número siguiente. Siempre es lo mismo.',
      'Treinta y cinco, cincuenta y cinco, setenta y cinco, noventa y cinco. Cada vez sumas veinte.',
      '¿Qué número está en el lugar siete? Sigue sumando veinte: ciento quince, ciento treinta y cinco, ciento cincuenta y cinco. Es el ciento cincuenta y cinco.',
    ],
    'nat3-shapes': [
      'Busca el grupo de figuras que se repite en el mismo orden. Después sigue repitiéndolo.',
      'Mira la primera fila. Se repite: estrella, triángulo, círculo. Después de estrella y triángulo, sigue un círculo.',
      'Mira la segunda fila. Se repite: cuadrado, cuadrado, triángulo. Después de los dos cuadrados, sigue un triángulo.',
    ],
    'nat3-round-hundred': [
      'Mira la cifra de las decenas. Con cero, uno, dos, tres o cuatro, baja al múltiplo de cien anterior. Con cinco, seis, siete, ocho o nueve, sube al siguiente.',
      'Ciento cuarenta y tres está entre cien y doscientos. Baja a cien.',
      'Mil cincuenta y ocho está entre mil y mil cien. Sube a mil cien. Míralo en la recta: es el punto azul.',
    ],
    'nat3-round-thousand': [
      'Mira la cifra de las centenas. Con cero, uno, dos, tres o cuatro, baja al múltiplo de mil anterior. Con cinco, seis, siete, ocho o nueve, sube al siguiente.',
      'Mil cuatrocientos veinte está entre mil y dos mil. Baja a mil.',
      'Nueve mil quinientos está entre nueve mil y diez mil. Sube a diez mil.',
    ],
    'nat3-zeros': [
      'Quita los mismos ceros a los dos números y calcula. Después escríbelos otra vez.',
      'Cuatrocientos más quinientos. Cuatro más cinco es nueve. Escribe dos ceros: novecientos.',
      'Diez mil menos mil. Diez menos uno es nueve. Escribe tres ceros: nueve mil.',
      'Resta para saber cuánto queda, cuánto falta o cuántos más hay.',
    ],
  },
  'math-4-numeros-naturales/sucesion-de-los-numeros-naturales': {
    'count-by-places': [
      'Tapa cifras desde la derecha. A la izquierda quedan los grupos completos. Las cifras tapadas son las unidades que sobran.',
      'Tapamos una cifra. Quedan doscientas treinta y siete decenas y sobran ocho unidades.',
      'Tapamos dos cifras. Quedan veintitrés centenas y sobran setenta y ocho unidades.',
      'Tapamos tres cifras. Quedan dos millares y sobran trescientas setenta y ocho unidades.',
    ],
    'regroup-ten': [
      'Diez unidades forman una decena. Diez decenas forman una centena. Y diez centenas forman un millar.',
      'Mira el ejemplo. Hay treinta y dos decenas. Treinta decenas forman tres centenas. Las dos decenas que sobran siguen siendo decenas.',
    ],
    'same-digit-new-value': [
      'Mira este número: cinco mil cincuenta. Hay dos cifras cinco. ¿Valen lo mismo?',
      'No. El primer cinco vale cinco mil. El segundo cinco vale cincuenta. La cifra es la misma, pero su valor cambia según el lugar que ocupa.',
      'Escribe la cifra, y un cero por cada cifra que tiene a su derecha.',
    ],
    'compose-four-places': [
      'Tenemos seis unidades de millar, tres centenas y dos unidades.',
      'Colocamos cada cifra en su lugar. No hay decenas. En su lugar va un cero.',
      'El número que formamos es seis mil trescientos dos: seis mil más trescientos más dos.',
    ],
    'cross-thousand': [
      'Observa el número mil.',
      'El antecesor es el número que está justo antes. Mil menos uno es novecientos noventa y nueve.',
      'El sucesor es el que está justo después. Mil más uno es mil uno.',
    ],
    'compare-four-places': [
      'Primero cuenta las cifras. Mil doscientos cinco tiene cuatro cifras y novecientos setenta y ocho tiene tres. Mil doscientos cinco es mayor.',
      'Si tienen la misma cantidad de cifras, compara de izquierda a derecha. Decide la primera cifra distinta.',
      'Mira la tabla. Los millares son iguales. En las centenas, dos es menor que tres. Cuatro mil trescientos ochenta y uno es mayor, porque tiene más centenas.',
    ],
    'more-powers-of-ten': [
      'Diez por diez por diez por diez se puede escribir más corto. Se lee: diez elevado a la cuatro.',
      'El diez es la base. Es el número que se multiplica por sí mismo.',
      'El cuatro es el exponente. Dice cuántas veces aparece el diez. Por eso, diez elevado a la cuatro es un uno con cuatro ceros: diez mil.',
    ],
    'six-places': [
      'Mira este número: trescientos veinticinco mil cuatrocientos dieciocho.',
      'El cinco está en las unidades de millar: vale cinco mil.',
      'El tres está en las centenas de millar: vale trescientos mil. El dos está en las decenas de millar: vale veinte mil. Y el cuatro está en las centenas: vale cuatrocientos.',
    ],
    'multiply-power-by-number': [
      'Primero escribe la potencia con sus ceros. El número pequeño de arriba dice cuántos ceros hay. Diez elevado a la cinco tiene cinco ceros: es cien mil.',
      'Después multiplica. Cuatro por cien mil es cuatrocientos mil.',
    ],
    'read-by-groups': [
      'Lo que va antes de la palabra mil son los millares. Lo que va después ocupa siempre tres cifras.',
      'Mira el primer número. Antes de la palabra mil va doscientos cuarenta y tres. Después va quinientos dieciséis.',
      'En cien mil siete, antes va cien. Después va siete. Como ocupa tres cifras, se escribe cero, cero, siete.',
    ],
    'zeros-hold-places': [
      'Los ceros no se leen, pero guardan su lugar.',
      'Hay cuarenta y tres millares y siete unidades. Las unidades ocupan tres lugares. En los lugares vacíos va un cero. Se forma el cuarenta y tres mil siete.',
      'En quinientos siete mil cuarenta y dos pasa lo mismo. Cuarenta y dos se escribe con un cero delante.',
    ],
    'expand-large-number': [
      'Un número de seis cifras se puede escribir como la suma de lo que vale cada cifra.',
      'Mira el cuatrocientos tres mil veinticinco. El cuatro vale cuatrocientos mil. El tres vale tres mil. El dos vale veinte. El cinco vale cinco.',
      'Si la cifra es cero, no se suma nada.',
    ],
    'compare-large-naturals': [
      'Primero cuenta las cifras. El número que tiene seis cifras es mayor que el que tiene cinco.',
      'Si tienen la misma cantidad de cifras, compara de izquierda a derecha. Mira la tabla. Las centenas y las decenas de millar son iguales. En las unidades de millar, seis es mayor que cero.',
      'Por eso, cuatrocientos cincuenta y seis mil novecientos ocho es mayor que cuatrocientos cincuenta mil noventa y ocho.',
    ],
    'sequence-help': [
      'Mira cómo cambia cada número para llegar al siguiente. Busca una regla que se repita.',
      'Cuarenta y cinco, cuarenta, treinta y cinco, treinta. En cada paso restamos cinco.',
      'Doce, ciento veinte, mil doscientos, doce mil. En cada paso multiplicamos por diez.',
      'Comprueba que la regla se cumpla entre todos los números. Después, úsala para continuar.',
    ],
    'round-nearest': [
      'Redondear es buscar el múltiplo de diez, de cien o de mil más cercano.',
      'El cincuenta y siete está entre cincuenta y sesenta. Está más cerca de sesenta.',
      'El trescientos cincuenta y uno está entre trescientos y cuatrocientos. La mitad es trescientos cincuenta. Desde ahí sube a cuatrocientos.',
    ],
    'round-rules': [
      'Mira la cifra amarilla. De cero a cuatro, la azul queda igual. De cinco a nueve, la azul sube uno. Las cifras a la derecha de la azul cambian a cero.',
      'Mira el primer ejemplo. Dos es menor que cinco. El siete queda igual: tres mil setecientos.',
      'Mira el segundo. Seis es mayor que cinco. Al dos se le suma uno: tres mil setecientos treinta.',
    ],
    'round-carry': [
      'Si el nueve tiene que subir uno, se forma un diez. Por eso cambia también la cifra de su izquierda.',
      'En doscientos noventa y seis marcamos el nueve y sigue un seis. Veintinueve decenas más una son treinta decenas: trescientos.',
      'En cuatro mil novecientos setenta marcamos el nueve y sigue un siete. Cuarenta y nueve centenas más una son cincuenta centenas: cinco mil.',
    ],
    'round-direction': [
      'Si la cifra azul queda igual, el redondeo es por defecto y da un número menor. Si se le suma uno, es por exceso y da un número mayor.',
      'En el primer ejemplo sigue un dos. El siete queda igual. Tres mil setecientos es menor: es por defecto.',
      'En el segundo sigue un seis. Al dos se le suma uno. Tres mil setecientos treinta es mayor: es por exceso.',
    ],
  },
  'math-4-numeros-romanos/los-numeros-romanos': {
    'roman-symbols': [
      'Los números romanos se escriben con siete símbolos.',
      'La i vale uno. La ve vale cinco. La equis vale diez. La ele vale cincuenta.',
      'La ce vale cien. La letra de vale quinientos. Y la eme vale mil.',
      'Cada símbolo tiene un valor fijo. Con ellos se forman otros números.',
    ],
    'roman-adding-help': [
      'Si los símbolos van de mayor a menor, suma sus valores.',
      'Mira el primer ejemplo. La ele vale cincuenta y la equis vale diez. Cincuenta más diez es sesenta.',
      'Mira el segundo. Mil más doscientos más diez más cinco es mil doscientos quince.',
    ],
    'roman-writing-help': [
      'Separa el número en sus partes. Escribe cada parte y únelas en orden.',
      'Mira el primer número. Sus partes son mil, doscientos, sesenta, tres. Debajo de cada una están sus símbolos.',
      'En cuatrocientos noventa y cuatro, mira los colores. Las partes con cuatro o nueve se escriben restando.',
    ],
    'roman-subtracting-help': [
      'Un símbolo menor a la izquierda de uno mayor se resta.',
      'Mira la i delante de la equis. Diez menos uno es nueve. Mira la equis delante de la ce. Cien menos diez es noventa.',
      'Solo hay seis parejas que se restan. Valen cuatro, nueve, cuarenta, noventa, cuatrocientos y novecientos.',
    ],
    'roman-combined-help': [
      'Busca primero las parejas que restan. Después suma todas las partes.',
      'En el primer número hay dos parejas. Cuarenta más cuatro es cuarenta y cuatro.',
      'En el segundo hay parejas y símbolos sueltos. Las parejas que restan están en color. Mil más novecientos más noventa más dos es mil novecientos noventa y dos.',
    ],
    'roman-comparing-help': [
      'Halla el valor de cada número y compara las cantidades.',
      'El primero vale tres mil cuarenta y cuatro. El segundo vale tres mil cuarenta y nueve. El primero es menor.',
      'Cuidado. El número con más símbolos no siempre es el mayor. Aquí, el que tiene cuatro símbolos vale ocho, y el que tiene dos vale nueve.',
    ],
    'roman-repetition-help': [
      'En los números romanos hay reglas para repetir símbolos.',
      'La i, la equis, la ce y la eme se repiten hasta tres veces seguidas. Tres equis valen treinta. Nunca van cuatro iguales seguidos.',
      'Las letras ve, ele y de se escriben una sola vez.',
    ],
  },
  'math-5-numeros-naturales/multiplicacion-potenciacion-radicacion': {
    'mult-properties': [
      'Estas propiedades cambian el orden o la forma de calcular. El resultado es el mismo.',
      'Conmutativa: cambia el orden de los factores.',
      'Asociativa: cambia cómo se agrupan los factores.',
      'Distributiva: el seis multiplica a cada sumando, al cuatro y al dos.',
      'Elemento neutro: por uno, el número no cambia. Cincuenta y ocho por uno es cincuenta y ocho.',
    ],
    'mult-zeros': [
      'Multiplica sin los ceros del final. Después escribe todos esos ceros.',
      'Para cinco mil por cuarenta, empieza por cinco por cuatro. Es veinte.',
      'Al veinte le agregas cuatro ceros: tres del cinco mil y uno del cuarenta. El cero de veinte se queda. El resultado es doscientos mil.',
    ],
    'mult-estimate': [
      'Redondea cada factor según sus lugares. Con dos, a la decena. Con tres, a la centena. Con cuatro, al millar. Un factor de un solo lugar no se redondea.',
      'Cuatro mil trescientos ochenta y seis se redondea a cuatro mil. Cincuenta y tres se redondea a cincuenta.',
      'Después multiplica. Cuatro mil por cincuenta es doscientos mil.',
    ],
    'mult-distributive': [
      'Separa un factor en partes fáciles. Multiplica cada parte y junta los resultados.',
      'Dieciséis por trece. Trece es diez más tres. Ciento sesenta más cuarenta y ocho es doscientos ocho.',
      'Cuarenta y nueve por once. Cuarenta y nueve es casi cincuenta. Cincuenta por once es quinientos cincuenta. Quita el once que sobra: quedan quinientos treinta y nueve.',
    ],
    'mult-order': [
      'Primero, los paréntesis. Después, la multiplicación. Al final, suma y resta de izquierda a derecha.',
      'En el primer ejemplo, multiplica quince por ocho: es ciento veinte. Después resta. Ciento sesenta y cinco menos ciento veinte es cuarenta y cinco.',
      'En el segundo, el paréntesis manda. Treinta y cinco más sesenta y cinco es cien. Cien por cuatro es cuatrocientos.',
    ],
    'mult-multiples': [
      'Cada palabra dice por cuánto multiplicas. Duplo: por dos. Triplo: por tres. Cuádruplo: por cuatro. Quíntuplo: por cinco. Séxtuplo: por seis. Séptuplo: por siete.',
      'El duplo de cincuenta es cien. El triplo de cincuenta es ciento cincuenta.',
      'El cuádruplo de treinta es ciento veinte. El quíntuplo de treinta es ciento cincuenta.',
    ],
    'pow-what': [
      'Una potencia es una forma corta de escribir un producto de factores iguales.',
      'Aquí el doce es factor tres veces. Se lee: doce al cubo.',
      'Doce es la base. Tres es el exponente. Mil setecientos veintiocho es la potencia.',
      'Con exponente dos se lee: al cuadrado. Con exponente tres: al cubo.',
    ],
    'pow-compute': [
      'El exponente dice cuántas veces escribes la base como factor. Después multiplica.',
      'Cuatro elevado a la cinco es cuatro por cuatro por cuatro por cuatro por cuatro. El resultado es mil veinticuatro. No es lo mismo que cuatro por cinco.',
      'Si cambias de lugar la base y el exponente, casi siempre sale otro número. Cinco elevado a la cuatro es seiscientos veinticinco.',
    ],
    'pow-perfect': [
      'Si elevas un número natural al cuadrado, sale un cuadrado perfecto. Uno, cuatro, nueve, dieciséis, veinticinco.',
      'Si lo elevas al cubo, sale un cubo perfecto. Uno, ocho, veintisiete, sesenta y cuatro, ciento veinticinco.',
      'Los que siguen están escritos en las tarjetas.',
    ],
    'pow-order': [
      'Calcula primero la potencia. Diez por tres al cuadrado es diez por nueve: noventa. No multipliques diez por tres antes de elevar.',
      'Si hay un paréntesis, empieza por él. Siete más seis es trece. Después eleva. Trece al cuadrado es ciento sesenta y nueve.',
    ],
  },
  'math-5-sistema-de-numeracion-decimal/igualdades-y-desigualdades': {
    'add-and-subtract': [
      'Escribe unidades debajo de unidades, decenas debajo de decenas y centenas debajo de centenas.',
      'Sumamos. Ocho más cinco son trece unidades. Escribe tres y lleva una decena.',
      'Restamos. A dos no le puedes quitar seis. Toma una decena: doce menos seis es seis.',
      'Comprobamos. La suma deshace la resta.',
    ],
    'check-and-parentheses': [
      'Para comprobar la resta, suma. Doscientos cuarenta y siete más ciento ochenta y cinco es cuatrocientos treinta y dos.',
      'Lo que está entre paréntesis se calcula primero. Treinta menos diez es veinte. Ochenta menos veinte es sesenta.',
      'En un problema, lo que llega se suma y lo que se va se resta. Había cincuenta libros. Llegaron ocho y prestaron tres. Quedan cincuenta y cinco.',
    ],
    'missing-number': [
      'La letra equis está en el lugar de un número que todavía no conoces.',
      'Si falta un sumando, quita del total el que conoces. Veintitrés menos quince es ocho.',
      'Si falta el número inicial, junta lo que quedó y lo que se quitó. Cuarenta y cinco más veinte es sesenta y cinco.',
      'Si falta lo que se quitó, quita del número inicial lo que quedó. Treinta y cuatro menos diecinueve es quince.',
    ],
    'check-equation': [
      'Dos por equis, más tres, es igual a trece. ¿Cuánto vale equis?',
      'Primero quita tres de trece. Queda diez. Después reparte diez entre dos. Equis es cinco.',
      'Al final, comprueba. Dos por cinco es diez. Diez más tres es trece, como en la igualdad.',
    ],
    'values-that-work': [
      'Pon cero, uno, dos y los que siguen en el lugar de equis. Mira si la desigualdad se cumple.',
      'Equis es menor o igual que diez. El diez cumple: el límite entra.',
      'Equis es menor que diez. El diez ya no cumple, porque diez no es menor que diez. El límite no entra.',
    ],
    'inequality-boundary': [
      'Haz lo mismo a los dos lados hasta que equis quede sola. Al sumar o restar, el signo no cambia.',
      'En el primer ejemplo, quita cuatro a los dos lados y divide entre dos. Equis es menor que trece. El trece no cumple.',
      'En el segundo, suma quince a los dos lados. Equis es mayor o igual que veintisiete.',
    ],
  },
  'math-5-sistema-de-numeracion-decimal/sistema-de-numeracion-decimal': {
    'ten-makes-next-order': [
      'Con diez unidades formas una decena. En todos los órdenes pasa lo mismo: diez de un orden forman uno del siguiente.',
      'Con cantidades grandes también formas grupos de diez. Mil doscientas cincuenta decenas de millar son ciento veinticinco centenas de millar.',
      'Lo que sobra se queda en su orden. Mil doscientas cincuenta y tres decenas son ciento veinticinco centenas y tres decenas.',
    ],
    'position-changes-value': [
      'Mira este número: tres millones setecientos veintisiete mil quinientos catorce. Hay dos cifras siete. ¿Valen lo mismo?',
      'No. El primer siete vale setecientos mil. El segundo siete vale siete mil. La cifra es la misma, pero su valor cambia según el lugar que ocupa.',
      'Escribe la cifra y un cero por cada cifra que tiene a su derecha. El primer siete tiene cinco: setecientos mil.',
    ],
    'number-patterns': [
      'Cada término sale del anterior. La regla es siempre la misma.',
      'De quince a cuarenta sumamos veinticinco.',
      'De cuatrocientos ochenta y seis a ciento sesenta y dos dividimos entre tres.',
      'De tres a siete multiplicamos por dos y sumamos uno.',
      'Compara dos términos vecinos. ¿Qué operación lleva de uno al otro? Debe servir también para los demás.',
    ],
    'read-large-numbers': [
      'Separa el número en grupos de tres cifras, desde la derecha. Cada grupo tiene un nombre.',
      'Este número se lee: cinco mil catorce millones. Las clases con tres ceros no se nombran.',
      'Al escribir, cada grupo después del primero lleva tres cifras. Complétalo con ceros, como en dos mil siete.',
    ],
    'powers-of-ten': [
      'El número pequeño de arriba es el exponente. Dice cuántos ceros van después del uno.',
      'Diez al cuadrado es cien: un uno y dos ceros.',
      'En diez elevado a la doce, el exponente es doce. Escribe un uno y doce ceros.',
    ],
    'compose-number': [
      'Escribe las clases de izquierda a derecha. Después de la primera, cada clase ocupa tres lugares.',
      'Cuatro millones y veinticinco unidades. No hay millares: van tres ceros. Las veinticinco unidades se escriben con un cero delante.',
      'En el segundo ejemplo están todas las clases: seis millones, trescientos diez millares y cincuenta y dos unidades.',
    ],
    'decompose-number': [
      'Cada cifra vale según su lugar. Los lugares con cero no se escriben.',
      'Cuatro mil cincuenta y siete es cuatro mil más cincuenta más siete.',
      'También se escribe con potencias de diez. Cuatro mil es cuatro por diez al cubo. Cincuenta es cinco por diez. Y siete es siete por uno.',
    ],
    'compare-large-numbers': [
      'El número con más cifras es mayor. Si tienen las mismas, compara desde la izquierda: decide la primera cifra distinta.',
      'Mira los dos números. El cuatro y el cinco son iguales en los dos. Después, seis es menor que siete. Ya sabes cuál es menor.',
      'Para ordenar varios números, escribe cada vez el menor de los que quedan.',
    ],
    'predecessor-successor': [
      'El antecesor está una unidad antes. El sucesor está una unidad después.',
      'Mira el antecesor de cuatro millones ochenta mil. El ocho baja a siete. Los ceros que siguen pasan a ser nueve.',
      'Ahora mira el sucesor. Los nueves del final pasan a ser cero. El siete sube a ocho.',
    ],
  },
  'math-6-numeros-fraccionarios/fracciones-y-numeros-fraccionarios': {
    'pizza-introduction': [
      'La pizza entera es el todo. Está dividida en diez partes iguales.',
      'Siete partes están coloreadas. Siete de diez se escribe con el siete arriba y el diez abajo. Se lee: siete décimos.',
      'Esto es una fracción. Una fracción dice cuántas partes de un todo tenemos.',
    ],
    'numerator-denominator': [
      'Cada número de la fracción dice algo distinto.',
      'El de arriba es el numerador: las partes que tomamos del todo. El de abajo es el denominador: las partes iguales en que se divide el todo.',
      'Mira el cuadrado. Cinco cuenta las partes coloreadas. Dieciséis cuenta todas las partes iguales.',
    ],
    'fraction-set-introduction': [
      'El todo también puede ser un conjunto. Aquí, el todo son las quince bolas.',
      'Siete de las quince bolas están coloreadas. La fracción es siete quinceavos.',
    ],
    'simplifying-fractions': [
      'Para simplificar, dividimos el numerador y el denominador entre el mismo número. Las dos divisiones deben ser exactas.',
      'Mira treinta sobre cuarenta y dos. Dividimos entre dos: quince sobre veintiuno. Dividimos otra vez, entre tres: cinco séptimos.',
      'Cinco y siete no tienen otro divisor común que el uno. Ya no se puede simplificar más.',
    ],
    'proper-and-improper-fractions': [
      'En una fracción propia, el numerador es menor que el denominador. Siete quinceavos es menor que uno.',
      'En una fracción impropia, el numerador es mayor o igual que el denominador. Quince quinceavos es igual a uno.',
      'Diecinueve quinceavos es mayor que uno. Es un entero y cuatro quinceavos.',
    ],
    'improper-to-mixed-number': [
      'Una fracción impropia también se escribe como número mixto. Míralo en el dibujo.',
      'Once tercios son tres enteros, y sobran dos tercios.',
      'Tres enteros y dos tercios es un número mixto.',
    ],
    'improper-to-mixed-number-division': [
      'Para escribir una fracción impropia como número mixto, dividimos el numerador entre el denominador.',
      'Veintisiete entre cuatro es seis y sobran tres. El cociente son los enteros. El resto es el numerador. El denominador no cambia.',
      'Entonces, veintisiete cuartos son seis enteros y tres cuartos.',
    ],
    'fraction-number-line': [
      'Las fracciones también tienen su lugar en el rayo numérico.',
      'De cero a uno hay diez partes iguales. Por eso, el denominador es diez.',
      'El punto está a siete saltos de cero. Por eso, el numerador es siete. El punto es siete décimos.',
    ],
    'basic-fraction-comparison': [
      'Con el mismo denominador, la fracción de mayor numerador es mayor. Cinco treceavos es menor que ocho treceavos.',
      'En el rayo, más a la derecha hay mayor cantidad.',
      'Con el mismo numerador, la fracción de menor denominador es mayor. Nueve décimos es mayor que nueve catorceavos, porque en diez partes cada parte es más grande que en catorce.',
    ],
    'cross-products-comparison': [
      '¿Son diferentes los numeradores y también los denominadores? Escribimos las fracciones con el mismo denominador.',
      'Con denominador cuarenta y dos, comparamos los numeradores. Veintiocho es mayor que veintisiete. Por eso, dos tercios es mayor que nueve catorceavos.',
      'Los productos cruzados dan esos numeradores. Dos por catorce es veintiocho. Nueve por tres es veintisiete.',
    ],
    'add-subtract-like-denominators': [
      'Si el denominador es igual, las partes tienen el mismo tamaño. Sumamos o restamos los numeradores. El denominador no cambia.',
      'Cuatro treceavos más cinco treceavos es igual a nueve treceavos.',
      'Once treceavos menos cuatro treceavos es igual a siete treceavos.',
    ],
    'equivalent-fraction-numbers': [
      'Las fracciones equivalentes representan la misma cantidad con números distintos.',
      'Para ampliar, multiplicamos arriba y abajo. Tres por dos es seis. Catorce por dos es veintiocho.',
      'Para simplificar, dividimos arriba y abajo. Catorce entre siete es dos. Treinta y cinco entre siete es cinco.',
      'Usa siempre el mismo número arriba y abajo.',
    ],
    'find-least-common-multiple': [
      'El mínimo común múltiplo de dos números es el menor múltiplo que comparten, sin contar el cero.',
      'Descomponemos cada número en factores primos. Diez es dos por cinco. Doce es dos por dos por tres.',
      'Tomamos cada factor primo, las veces que más se repite. Dos por dos por tres por cinco es sesenta.',
    ],
    'find-common-divisor': [
      'Un número es divisor común de otros dos si los divide exactamente, sin que sobre nada.',
      'Mira los grupos. Cinco divide exactamente a veinte y a cuarenta y cinco.',
      'A veces ninguno sirve. Ningún número mayor que uno divide a los dos: a dieciséis y a treinta y nueve. Entonces elige: ninguno.',
    ],
    'add-unlike-denominators-help': [
      'Primero escribimos las dos fracciones con el mismo denominador.',
      'Paso uno. Buscamos el menor denominador común. Es sesenta, el primer múltiplo de doce que también es múltiplo de diez.',
      'Paso dos. Multiplicamos arriba y abajo por el mismo número. Cinco doceavos es igual a veinticinco sobre sesenta. Tres décimos es igual a dieciocho sobre sesenta.',
      'Paso tres. Sumamos los numeradores: cuarenta y tres sobre sesenta. El denominador no se suma.',
    ],
    'subtract-unlike-denominators-help': [
      'Primero escribimos las dos fracciones con el mismo denominador.',
      'Paso uno. Buscamos el menor denominador común. Es sesenta, el primer múltiplo de doce que también es múltiplo de diez.',
      'Paso dos. Multiplicamos arriba y abajo por el mismo número. Cinco doceavos es igual a veinticinco sobre sesenta. Tres décimos es igual a dieciocho sobre sesenta.',
      'Paso tres. Restamos los numeradores: siete sobre sesenta. El denominador no se resta.',
    ],
    'check-fraction-simplified': [
      'Buscamos si el numerador y el denominador tienen un divisor común mayor que uno.',
      'Veintiuno es tres por siete. Treinta y cinco es cinco por siete. Los dos tienen el factor siete. La fracción se simplifica a tres quintos.',
      'Siete y quince solo comparten el uno. Siete quinceavos no se puede simplificar: ya es irreducible.',
    ],
  },
  'math-6-numeros-naturales/numeros-naturales': {
    'nat6-roman': [
      'Suma los valores de izquierda a derecha. Pero un símbolo menor delante de uno mayor se resta.',
      'Leemos el primer año. Mil más trescientos más noventa más cuatro es mil trescientos noventa y cuatro.',
      'Escribimos mil trescientos cuarenta y nueve. Separa mil, trescientos, cuarenta, nueve. Escribe cada parte.',
    ],
    'nat6-powers': [
      'Multiplica cada cifra por el valor de su lugar y suma. El exponente dice cuántas cifras hay a la derecha.',
      'Mira el primer número. A la derecha del ocho hay cuatro cifras: es ocho por diez elevado a la cuatro. Los ceros no se escriben.',
      'En el segundo componemos. En los lugares que faltan van ceros.',
    ],
    'nat6-line': [
      'Resta los extremos y divide entre el número de saltos: eso vale cada salto.',
      'Mil trescientos menos mil doscientos es cien. Cien entre diez es diez.',
      'Después cuenta los saltos desde la izquierda, no las rayitas. Con siete saltos llegas a mil doscientos setenta.',
    ],
    'nat6-between': [
      'Los extremos no se cuentan. Resta los dos números y quita uno.',
      'Entre mil noventa y siete y mil ciento cinco hay siete números. El primero es mil noventa y ocho, y el último, mil ciento cuatro.',
      'Entre quince y dieciséis no hay ninguno. Están seguidos: en medio no cabe otro.',
    ],
    'nat6-sequence': [
      'Mira cuánto cambia de un término al siguiente. Comprueba que siempre cambia lo mismo y sigue igual.',
      'En la primera restamos ocho cada vez. Falta el veintitrés mil cuatrocientos treinta y cuatro.',
      'En la segunda faltan dos números. De cincuenta a cuarenta y cuatro hay dos saltos: cada uno resta tres. Faltan el cuarenta y siete y el cuarenta y uno.',
      'En la tercera sumamos setecientos cincuenta. Siguen tres mil quinientos y cuatro mil doscientos cincuenta. El cuatro mil no está.',
    ],
  },
};
