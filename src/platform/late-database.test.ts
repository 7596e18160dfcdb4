/*
 * Checks that a late database answers a start from remembered rows and opens its file only for a
 * question it does not know. The tests share one file in memory, and the second changes a title
 * that the first expects unchanged, so their order matters.
 */
import { expect, test } from 'vitest';
import { openMemoryDatabase } from './database-node';
import type { Database } from './database-types';
import { type Answers, lateDatabase } from './late-database';

const file = await openMemoryDatabase();
file.execSync('CREATE TABLE stops (id INTEGER, title TEXT); INSERT INTO stops VALUES (1, "one"), (2, "two")');

/** A start of the app that knows the answers of an earlier one. Tells whether it had to open the file by now. */
function start(answers?: Answers) {
  let isOpen = false;
  const database = lateDatabase(() => {
    isOpen = true;
    return file;
  }, answers);
  return { database, isOpen: () => isOpen };
}

function firstScreen(database: Database) {
  database.execSync('PRAGMA foreign_keys = ON');
  return [
    database.getAllSync('SELECT * FROM stops ORDER BY id'),
    database.getFirstSync('SELECT title FROM stops WHERE id = ?', [2]),
    database.getFirstSync('SELECT title FROM stops WHERE id = ?', [3]),
  ];
}

test('a start asks the file only what the last one did not', () => {
  const first = start();
  const shown = firstScreen(first.database);
  expect(shown).toEqual([
    [
      { id: 1, title: 'one' },
      { id: 2, title: 'two' },
    ],
    { title: 'two' },
    null,
  ]);

  const next = start(structuredClone(first.database.answers()));
  expect(firstScreen(next.database)).toEqual(shown);
  expect(next.isOpen()).toBe(false);
  expect(next.database.getFirstSync('SELECT title FROM stops WHERE id = ?', [1])).toEqual({ title: 'one' });
  expect(next.isOpen()).toBe(true);
});

test('what has been written since is told at once, and at the next start', () => {
  const { database } = start(start().database.answers());
  firstScreen(database);
  database.withTransactionSync(() => {
    database.runSync('UPDATE stops SET title = ? WHERE id = 2', ['changed']);
    // The write has opened the file, and from then on remembered answers are passed over.
    expect(firstScreen(database)[1]).toEqual({ title: 'changed' });
  });
  // `answers` puts the recorded questions to the file again, so it hands on the new title and not
  // the rows read earlier.
  expect(firstScreen(start(database.answers()).database)[1]).toEqual({ title: 'changed' });
});

test('a start that asked for very much is not remembered', () => {
  const { database } = start();
  // Each id makes a question of its own, with or without a row: 100 are more than the 40 that are
  // kept.
  for (let id = 0; id < 100; id += 1) database.getFirstSync('SELECT title FROM stops WHERE id = ?', [id]);
  expect(database.answers()).toBeUndefined();
});
