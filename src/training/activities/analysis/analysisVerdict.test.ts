/*
 * Checks which closing paragraphs make up the verdict, in English and Polish, and how they are
 * cleaned and cut.
 */
import { analysisVerdict } from "./analysisVerdict";

// In the last row "Verdict " (8), 391 letters and the ellipsis make 400 characters.
test.each([
  ["Pacing: even.\n\n**Verdict:** solid\nwork.\n\nFlag: none", "Verdict: solid work. Flag: none"],
  [
    "[Fenmora analysis]\n\n## Werdykt\ndobrze\n \n### Dalej\nodpocznij",
    "Werdykt dobrze Dalej odpocznij",
  ],
  ["One\n\nTwo\n\nFLAGA: kolano", "Two FLAGA: kolano"],
  ["Flag: knee", "Flag: knee"],
  ["One\n\nVerdicts differ", "Verdicts differ"],
  ["[Fenmora analysis]\n\n**\n\n", null],
  [`Verdict ${"x".repeat(1000)}`, `Verdict ${"x".repeat(391)}…`],
])("%j comes to %j", (text, verdict) => {
  expect(analysisVerdict(text)).toBe(verdict);
});
