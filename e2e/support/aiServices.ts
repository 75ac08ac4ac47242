import type { Page, Route } from "playwright-core";

interface Question {
  model: string;
  system: string;
  /** What the user's side says, without a photo. */
  input: string;
  hasPhoto: boolean;
}

interface Services {
  /** The one key that they all take. */
  apiKey: string;
  /** Gives the text of the reply. What it throws becomes the service's error. */
  answer: (question: Question) => string | Promise<string>;
}

/** Where a service of the user's own is, which speaks like OpenAI. */
const CUSTOM_AI_URL = "https://ai.example.com/v1";

type Content = string | { type: string; text?: string }[];

/** What the services are sent; each one gets a part of it. */
interface Body {
  model: string;
  system_instruction: string;
  input: Content;
  system: Content;
  messages: { content: Content }[];
}

interface Wire {
  addresses: string;
  keyHeader: string;
  system: (body: Body) => Content;
  input: (body: Body) => Content;
  reply: (text: string) => object;
}

const GEMINI: Wire = {
  addresses: "https://generativelanguage.googleapis.com/v1beta/*",
  keyHeader: "x-goog-api-key",
  system: ({ system_instruction }) => system_instruction,
  input: ({ input }) => input,
  reply: (text) => ({
    status: "completed",
    steps: [{ type: "model_output", content: [{ type: "text", text }] }],
  }),
};

const ANTHROPIC: Wire = {
  addresses: "https://api.anthropic.com/v1/*",
  keyHeader: "x-api-key",
  system: ({ system }) => system,
  input: ({ messages }) => messages[0]?.content ?? "",
  reply: (text) => ({ content: [{ type: "text", text }] }),
};

const OPENAI: Wire = {
  addresses: "https://api.openai.com/v1/**",
  keyHeader: "authorization",
  system: ({ messages }) => messages[0]?.content ?? "",
  input: ({ messages }) => messages[1]?.content ?? "",
  reply: (text) => ({ choices: [{ message: { content: text } }] }),
};

const WIRES = [GEMINI, ANTHROPIC, OPENAI, { ...OPENAI, addresses: `${CUSTOM_AI_URL}/**` }];

/**
 * Answers for Gemini, OpenAI and Anthropic, and for a service of the user's own at `CUSTOM_AI_URL`.
 * Gives the questions asked so far.
 */
export async function serveAiServices(page: Page, services: Services): Promise<Question[]> {
  const questions: Question[] = [];
  for (const wire of WIRES) {
    await page.route(wire.addresses, (route) => answerRequest(route, wire, services, questions));
  }
  return questions;
}

async function answerRequest(
  route: Route,
  wire: Wire,
  { apiKey, answer }: Services,
  questions: Question[],
): Promise<void> {
  const request = route.request();
  const headers = request.headers();
  const reply = (json: object, status = 200) =>
    route.fulfill({ status, headers: CROSS_ORIGIN, json });
  const refuse = (message: string, status: number) => reply({ error: { message } }, status);

  if (request.method() === "OPTIONS") return reply({});
  // It doesn't answer a page that hasn't said that it is one.
  if (wire === ANTHROPIC && !headers["anthropic-dangerous-direct-browser-access"]) {
    return route.abort();
  }
  const givenKey = headers[wire.keyHeader]?.replace("Bearer ", "");
  if (givenKey !== apiKey) return refuse(`Incorrect API key provided: ${givenKey}`, 401);
  if (request.method() === "GET") return reply({ data: [] });

  const question = readQuestion(wire, request.postDataJSON());
  questions.push(question);
  const text = await Promise.resolve(question)
    .then(answer)
    .catch((error: Error) => error);
  return text instanceof Error ? refuse(text.message, 500) : reply(wire.reply(text));
}

const CROSS_ORIGIN = {
  "access-control-allow-origin": "*",
  "access-control-allow-headers":
    "authorization, content-type, x-api-key, x-goog-api-key, anthropic-version, anthropic-dangerous-direct-browser-access",
};

function readQuestion(wire: Wire, body: Body): Question {
  const input = wire.input(body);
  return {
    model: body.model,
    system: textOf(wire.system(body)),
    input: textOf(input),
    hasPhoto: typeof input !== "string" && input.some(({ type }) => type.startsWith("image")),
  };
}

function textOf(content: Content): string {
  if (typeof content === "string") return content;
  return content.map(({ text = "" }) => text).join("");
}
