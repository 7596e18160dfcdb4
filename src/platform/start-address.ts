/** A phone has no address to start at: the index sends the learner on. */
export function noteStart(_address: string): void {}
