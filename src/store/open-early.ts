/** Opens the learner database as soon as the app is loaded. Whoever asks for it later gets the same one. */
import { getStudentStore } from './shared-store';

// A failure is told by the state provider, whose own call tries again.
getStudentStore().catch(() => {});
