/** Colours of texts that change with a state. */
export const QLColor = {
  WHITE: '#FFFFFF',
  CYAN: '#27C46B',
  DEEP_GREEN: '#2FBFA5',
  DEEP_RED: '#EF6363',
  DEEP_ORANGE: '#FFCA12',
  YELLOW: '#FED836',
  BLUE: '#1D8AFA',
} as const
