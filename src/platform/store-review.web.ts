/** A web page is in no store. */
export const requestStoreReview = async (_isWelcome: () => boolean): Promise<void> => {};
export const storeReviewUrl = async (): Promise<string | undefined> => undefined;
