/** Small texts that outlive the app, for what is no learner's data. */
import { Storage } from 'expo-sqlite/kv-store';

export const readText = (key: string): Promise<string | null> => Storage.getItemAsync(key);
export const keepText = (key: string, text: string): Promise<void> => Storage.setItemAsync(key, text);
