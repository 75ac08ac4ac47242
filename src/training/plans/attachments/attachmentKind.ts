import type { AiProvider } from "@/db/tables/aiProviders";

/** What a file is read as. */
type AttachmentKind = "gpx" | "pdf" | "text";

/** By the ending of its name or its MIME type; null for a file that isn't supported. */
export function classifyAttachment(name: string, mimeType: string | null): AttachmentKind | null {
  const extension = name.includes(".") ? name.slice(name.lastIndexOf(".") + 1).toLowerCase() : "";
  const type = mimeType?.toLowerCase() ?? "";
  if (extension === "gpx" || type === "application/gpx+xml") return "gpx";
  if (extension === "pdf" || type === "application/pdf") return "pdf";
  const isText =
    TEXT_EXTENSIONS.includes(extension) || type.startsWith("text/") || type === "application/json";
  return isText ? "text" : null;
}

const TEXT_EXTENSIONS = ["txt", "md", "csv", "json", "tsv", "log"];

/** PDF files are kept with a plan, but no AI service gets to read them. */
export function canSendPdf(_providerType: AiProvider["type"]): boolean {
  return PDF_PARTS_SUPPORTED;
}

const PDF_PARTS_SUPPORTED = false;
