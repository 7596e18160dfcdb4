/** One class of a lesson, as the ids of its topic list it. */
export interface ClassDefinition {
  readonly id: string;
  readonly title: string;
}
