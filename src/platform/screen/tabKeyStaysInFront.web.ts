/**
 * The Tab key also leads to what a screen reader passes over because something lies in front of it. The
 * rule holds only once that key is used: it costs time whenever another screen comes to the front.
 */
const rule = new CSSStyleSheet({ disabled: true });
// The backdrop of a sheet, which that key passes over by itself, still takes a press.
rule.replaceSync("[aria-hidden=true]:not([tabindex='-1']) { interactivity: inert }");
document.adoptedStyleSheets.push(rule);

document.addEventListener(
  "keydown",
  ({ key }) => {
    if (key === "Tab") rule.disabled = false;
  },
  true,
);
document.addEventListener(
  "pointerdown",
  () => {
    rule.disabled = true;
  },
  true,
);
