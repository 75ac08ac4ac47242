/** Short vibrations. Nothing waits for them, and they never fail. */
export interface Haptics {
  tap(): void;
  tapMedium(): void;
  success(): void;
  warning(): void;
}
