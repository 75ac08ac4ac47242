/** Class names say `rounded-card`. */
export const CARD_RADIUS = 12;

export const shadows = {
  light: {
    card: shadow("#1a1510", 1, 0.06, 4, 2),
    row: shadow("#1a1510", 1, 0.025, 2, 1),
    raised: shadow("#1a1510", 8, 0.12, 20, 8),
  },
  dark: {
    card: shadow("#000000", 2, 0.4, 6, 3),
    row: shadow("#000000", 1, 0.2, 3, 1),
    raised: shadow("#000000", 10, 0.5, 24, 10),
  },
};

function shadow(color: string, y: number, opacity: number, radius: number, elevation: number) {
  return {
    shadowColor: color,
    shadowOffset: { width: 0, height: y },
    shadowOpacity: opacity,
    shadowRadius: radius,
    elevation,
  };
}
