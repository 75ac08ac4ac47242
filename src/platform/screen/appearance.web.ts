/** Whether what the browser draws, such as its scroll bars and pickers, is light or dark. */
export function setSystemScheme(scheme: "light" | "dark" | "unspecified"): void {
  document.documentElement.style.colorScheme = scheme === "unspecified" ? "light dark" : scheme;
}
