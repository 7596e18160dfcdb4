/** Properties that make a drawing one element for screen readers, with everything inside it silent. */
export function spokenPicture(label: string) {
  return { accessible: true, accessibilityLabel: label, role: 'img' } as const;
}
