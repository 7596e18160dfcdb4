/** The phone's safe for secrets: encrypted, out of backups, and apart from the learner database. */
import { deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';

export const readSecret = (key: string): Promise<string | null> => getItemAsync(key);
export const keepSecret = (key: string, secret: string): Promise<void> => setItemAsync(key, secret);
export const forgetSecret = (key: string): Promise<void> => deleteItemAsync(key);
