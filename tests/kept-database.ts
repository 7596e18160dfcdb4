/** Puts a learner on a phone: into the database that the app finds there, or in a browser where the app keeps it. */
import type { BrowserContext } from 'playwright-core';
import type { DeviceSettings, StudentState } from '../src/learning/learner/student-state';
import { openMemoryDatabase } from '../src/platform/database-node';
import { openStudentStore } from '../src/store/student-store';

export async function databaseOf(learner: StudentState, device: DeviceSettings = {}): Promise<Uint8Array> {
  const database = await openMemoryDatabase();
  const store = await openStudentStore(async () => database);
  store.save(learner);
  store.saveDevice(device);
  return database.exportBytes();
}

/** Before the app is opened there for the first time. */
export async function bringLearner(phone: BrowserContext, learner: StudentState) {
  const file = await databaseOf(learner);
  const page = await phone.newPage();
  // A page of the app on which it does not run.
  await page.goto('/metadata.json');
  await page.evaluate(async (text) => {
    const bytes = Uint8Array.from(atob(text), (character) => character.charCodeAt(0));
    const request = indexedDB.open('vamopimu-student.db-file', 1);
    request.onupgradeneeded = () => request.result.createObjectStore('files');
    await new Promise((resolve) => {
      request.onsuccess = resolve;
    });
    const writing = request.result.transaction('files', 'readwrite');
    writing.objectStore('files').put({ bytes: new Blob([bytes]), lastChange: 0 }, 'vamopimu-student.db');
    await new Promise((resolve) => {
      writing.oncomplete = resolve;
    });
    request.result.close();
  }, Buffer.from(file).toString('base64'));
  await page.close();
}
