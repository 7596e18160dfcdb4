/** The store's own dialog for a rating, and the app's page in the store. A phone without them does nothing. */
import { requireOptionalNativeModule } from 'expo';

async function openStoreReview() {
  if (!requireOptionalNativeModule('ExpoStoreReview')) throw new Error('No store review module');
  return import('expo-store-review');
}

/**
 * Whether the dialog shows is the store's affair, and it does not tell. It takes a moment to come: `isWelcome` is asked
 * right before.
 */
export async function requestStoreReview(isWelcome: () => boolean): Promise<void> {
  try {
    const store = await openStoreReview();
    if ((await store.isAvailableAsync()) && isWelcome()) await store.requestReview();
  } catch {
    // The learner has not asked for it.
  }
}

export async function storeReviewUrl(): Promise<string | undefined> {
  try {
    const store = await openStoreReview();
    return (await store.hasAction()) ? (store.storeUrl() ?? undefined) : undefined;
  } catch {
    return undefined;
  }
}
