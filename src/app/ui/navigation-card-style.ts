/** What all cards share that open another screen. */
export const navigationCardBase = { borderColor: '#D8E2EB', borderBottomColor: '#C8D5E1' } as const;

export const navigationCardShadow = { boxShadow: '0 3px 6px rgba(23,50,77,0.05)' } as const;
