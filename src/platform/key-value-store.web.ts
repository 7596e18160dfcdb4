/** A browser keeps small texts by itself. */
export const readText = async (key: string): Promise<string | null> => localStorage.getItem(key);
export const keepText = async (key: string, text: string): Promise<void> => localStorage.setItem(key, text);
