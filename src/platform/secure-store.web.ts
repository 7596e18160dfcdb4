/** A browser has no safe. Its storage for this page alone comes closest. */
export const readSecret = async (key: string): Promise<string | null> => localStorage.getItem(key);
export const keepSecret = async (key: string, secret: string): Promise<void> => localStorage.setItem(key, secret);
export const forgetSecret = async (key: string): Promise<void> => localStorage.removeItem(key);
