import type { PickDocuments, PickedDocument } from "./pickDocuments.types";

let choice: PickedDocument[] = [];

export const pickDocuments: PickDocuments = async () => choice;

/** What the user chooses from now on. */
export function setPickedDocuments(next: PickedDocument[]) {
  choice = next;
}
