import { twoDigits } from "@/values/numbers";
import type { DateTimePicker } from "./dateTimePicker.types";

export const dateTimePicker: DateTimePicker = {
  pickDate: ({ value, min = "", max = "" }) => pick({ type: "date", value, min, max }),
  pickTime: async ({ hour, minute }) => {
    const picked = await pick({ type: "time", value: `${twoDigits(hour)}:${twoDigits(minute)}` });
    if (picked === null) return null;
    const [pickedHour, pickedMinute] = picked.split(":").map(Number);
    return { hour: pickedHour ?? 0, minute: pickedMinute ?? 0 };
  },
};

interface Field {
  type: "date" | "time";
  value: string;
  min?: string;
  max?: string;
}

/** Shows one input in a modal dialog, which the Escape key closes like its cancel button. */
function pick(field: Field): Promise<string | null> {
  const dialog = document.createElement("dialog");
  const form = document.createElement("form");
  const input = Object.assign(document.createElement("input"), field, { required: true });
  const cancel = Object.assign(document.createElement("button"), {
    type: "button",
    textContent: navigator.language.startsWith("pl") ? "Anuluj" : "Cancel",
    onclick: () => dialog.close(),
  });
  const confirm = Object.assign(document.createElement("button"), { textContent: "OK" });

  form.method = "dialog";
  form.append(input, cancel, confirm);
  dialog.append(form);
  dialog.style.cssText = "margin:auto;padding:24px;border-radius:12px";
  form.style.cssText = "display:flex;gap:12px;font:16px sans-serif";
  for (const control of [input, cancel, confirm]) control.style.font = "inherit";
  dialog.onkeydown = ({ key }) => {
    // The sheet behind the dialog would take the same key when it goes up.
    if (key === "Escape")
      window.addEventListener("keyup", stopEvent, { capture: true, once: true });
  };

  return new Promise((resolve) => {
    let isConfirmed = false;
    form.onsubmit = () => {
      isConfirmed = true;
    };
    dialog.onclose = () => {
      dialog.remove();
      resolve(isConfirmed ? input.value : null);
    };
    document.body.append(dialog);
    dialog.showModal();
  });
}

function stopEvent(event: Event) {
  event.stopPropagation();
}
