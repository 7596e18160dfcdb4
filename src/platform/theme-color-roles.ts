/** The colour roles of `theme.css`, by name. */
export type ColorRole =
  | 'white'
  | 'ink'
  | 'secondary'
  | 'muted'
  | 'paper'
  | 'surface'
  | 'subtle'
  | 'line'
  | 'interactive'
  | 'brand'
  | 'brand-soft'
  | 'brand-pressed'
  | 'success'
  | 'danger'
  | 'warning'
  | 'achievement'
  | 'achievement-text';
