import { isServiceSetUp } from "@/cloud/appwrite";
import { type ConfigFile, downloadJson, listConfigFiles } from "@/cloud/configFiles";
import { activeLanguage, emitLanguageChanged, SUPPORTED_LANGUAGES } from "@/i18n/i18n";
import { files } from "@/platform/files/files";
import { aiFiles, type RemoteFile, textFiles } from "./remoteFiles";
import { useRemoteConfigStore } from "./useRemoteConfigStore";

const MAX_SIZE_BYTES = 512_000;

/** What holds in this run of the app, out of the cache or freshly downloaded. */
const filesInForce = new Set<RemoteFile>();

/** Applies what was downloaded in earlier runs, at once: the first screen shows the texts. */
export function applyCachedOverrides(): void {
  for (const file of [...Object.values(textFiles), ...aiFiles]) {
    file.apply(null);
    filesInForce.delete(file);
    applyCached(file);
  }
}

function applyCached(file: RemoteFile): void {
  const { cached, verb } = file.names;
  try {
    const text = files.readTextSync("documents", cachePath(file));
    if (text === null) return;
    const content: unknown = JSON.parse(text);
    if (file.isValid(content)) putInForce(file, content);
    else warn(`cached ${cached} ${verb} invalid shape, skipping`);
  } catch (error) {
    warn(`failed to apply cached ${cached}`, error);
  }
}

/** Downloads what was published since the last time, and applies it. Never rejects. */
export async function refreshRemoteConfig(): Promise<void> {
  if (!isServiceSetUp()) return;
  await useRemoteConfigStore.restored;
  let published: ConfigFile[];
  try {
    published = await listConfigFiles();
  } catch (error) {
    return warn("listFiles failed, aborting refresh", error);
  }
  const newest = ({ fileName }: RemoteFile) => published.find(({ name }) => name === fileName);

  const changed: string[] = [];
  for (const language of SUPPORTED_LANGUAGES) {
    const file = textFiles[language];
    const upload = newest(file);
    if (!upload) warn(`no remote file named "${file.fileName}" for "${language}", skipping`);
    else if (!isKnown(file, upload) && (await refresh(file, upload))) changed.push(language);
  }
  if (changed.includes(activeLanguage())) emitLanguageChanged();

  for (const file of aiFiles) {
    const upload = newest(file);
    if (upload && !(isKnown(file, upload) && filesInForce.has(file))) await refresh(file, upload);
  }
}

function isKnown(file: RemoteFile, { id, updatedAt }: ConfigFile): boolean {
  const version = file.getVersion();
  return version?.fileId === id && version.updatedAt === updatedAt;
}

/** Gives whether the upload holds from now on. */
async function refresh(file: RemoteFile, upload: ConfigFile): Promise<boolean> {
  const { downloaded, verb } = file.names;
  const { id, updatedAt, sizeBytes } = upload;
  try {
    if (sizeBytes > MAX_SIZE_BYTES) {
      warn(`"${file.label}" exceeds size cap (${sizeBytes} > ${MAX_SIZE_BYTES}), skipping`);
      return false;
    }
    const content = await downloadJson(upload);
    if (!file.isValid(content)) {
      warn(`downloaded ${downloaded} ${verb} invalid shape, discarding`);
      return false;
    }
    await files.writeText("documents", cachePath(file), JSON.stringify(content), {
      readableSync: true,
    });
    putInForce(file, content);
    file.setVersion({ fileId: id, updatedAt });
    return true;
  } catch (error) {
    warn(`failed to refresh ${downloaded}`, error);
    return false;
  }
}

function putInForce(file: RemoteFile, content: unknown): void {
  file.apply(content);
  filesInForce.add(file);
}

function cachePath({ fileName }: RemoteFile): string {
  return `config-cache/${fileName}`;
}

function warn(message: string, ...error: unknown[]): void {
  console.warn(`[remoteConfig] ${message}`, ...error);
}
