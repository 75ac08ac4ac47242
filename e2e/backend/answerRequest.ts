/*
 * Turns one request into one reply: route picks a handler from three tables by method and path,
 * and answerRequest converts whatever is thrown into an error body. The tables differ in the
 * caller they take: anyone, a session that may still lack its second factor, or a session that is
 * complete. Handlers work on the shared Backend and return a status, a body and, where the cookie
 * must change, a session id.
 */
import {
  readText,
  sendVerificationMail,
  signIn,
  signOut,
  signUp,
  toUserReply,
  verifyEmail,
} from "./accounts";
import { type Backend, Refusal, type Session, type Target } from "./backend.types";
import { listFiles, readFile } from "./configFiles";
import { functions, openFunctions } from "./functions";
import * as secondFactor from "./secondFactor";

interface BackendRequest {
  method: string;
  /** What follows "/v1", without a query. */
  path: string;
  body: Record<string, unknown>;
  /** The id in the caller's cookie. */
  sessionId: string | null;
}

interface BackendReply {
  status: number;
  /** A file comes as its bytes. */
  body: object;
  /** The id for the caller's cookie, null to remove it; left out, the cookie stays. */
  sessionId?: string | null;
}

export function createBackend(): Backend {
  return {
    accounts: new Map(),
    sessions: new Map(),
    mails: [],
    targets: new Map(),
    shares: new Map(),
  };
}

/** Does what the account service does with a request. */
export function answerRequest(backend: Backend, request: BackendRequest): BackendReply {
  try {
    return route(backend, request);
  } catch (error) {
    // A Refusal keeps its own code and type; anything else thrown, such as a TypeError from a
    // malformed URL, becomes a 500 with its text.
    const { code, type, message } =
      error instanceof Refusal ? error : new Refusal(500, "general_unknown", String(error));
    return { status: code, body: { message, code, type } };
  }
}

interface Call extends BackendRequest {
  backend: Backend;
  /** What the path holds in place of each ":name". */
  ids: string[];
}

/**
 * Caller says whether the handler can meet a null session, so the compiler demands signedIn before
 * a handler that needs one.
 */
type Handler<Caller> = (call: Call, session: Caller) => BackendReply;

const routesForEveryone: Record<string, Handler<Session | null>> = {
  "POST /account": ({ backend, body }, session) => {
    // Comes before signUp so that a refused request leaves no account behind.
    refuseSecondSession(session);
    return reply(toUserReply(signUp(backend, body)), 201);
  },
  "POST /account/sessions/email": ({ backend, body }, session) => {
    refuseSecondSession(session);
    const { id, account } = signIn(backend, body);
    return { ...reply({ $id: id, userId: account.id }, 201), sessionId: id };
  },
  "PUT /account/verifications/email": ({ backend, body }) => {
    verifyEmail(backend, body);
    return reply({});
  },
  "POST /functions/:id/executions": ({ backend, body, ids: [id = ""] }, session) => {
    // The field "body" is JSON text inside the JSON request, hence a second parse. It stands
    // outside execute, so malformed text gives an error reply, not a failed execution.
    const request = JSON.parse(readText(body, "body"));
    const [open, closed] = [openFunctions[id], functions[id]];
    // Open functions run without a look at the session. An unknown id gets its 404 before signedIn
    // can answer 401.
    if (open) return execute(() => open(request, backend));
    if (!closed) throw new Refusal(404, "function_not_found", "There is no such function.");
    const caller = signedIn(session);
    return execute(() => closed(request, backend, caller));
  },
  "GET /storage/buckets/:id/files": ({ ids: [bucket = ""] }) => reply(listFiles(bucket)),
  "GET /storage/buckets/:id/files/:id/download": ({ ids: [bucket = "", file = ""] }) =>
    reply(readFile(bucket, file)),
};

/** Also with a session that still waits for its second factor. */
const routesForSessions: Record<string, Handler<Session>> = {
  "DELETE /account/sessions/current": ({ backend }, session) => {
    signOut(backend, session);
    return { status: 204, body: {}, sessionId: null };
  },
  "POST /account/mfa/challenges": ({ body }, session) =>
    reply(secondFactor.createChallenge(session, readText(body, "factor")), 201),
  "PUT /account/mfa/challenges": ({ body }, session) => {
    secondFactor.passChallenge(session, body);
    return reply({ $id: session.id });
  },
};

const routesForAccounts: Record<string, Handler<Session>> = {
  "GET /account": (_, { account }) => reply(toUserReply(account)),
  "GET /account/prefs": (_, { account }) => reply(account.prefs),
  "PATCH /account/prefs": ({ body }, { account }) => {
    // Replaces the preferences as a whole; keys left out of the request are gone afterwards.
    account.prefs = body.prefs as typeof account.prefs;
    return reply(toUserReply(account));
  },
  "POST /account/verifications/email": ({ backend, body }, { account }) => {
    sendVerificationMail(backend, account, body);
    return reply({}, 201);
  },
  "GET /account/mfa/factors": (_, { account }) => reply(secondFactor.listFactors(account)),
  "PATCH /account/mfa": ({ body }, session) => {
    // Only a literal true switches it on; a missing value or the text "true" switches it off.
    secondFactor.requireSecondFactor(session, body.mfa === true);
    return reply(toUserReply(session.account));
  },
  "POST /account/mfa/authenticators/totp": (_, session) =>
    reply(secondFactor.createAuthenticator(session), 201),
  "PUT /account/mfa/authenticators/totp": ({ body }, session) => {
    secondFactor.verifyAuthenticator(session, readText(body, "otp"));
    return reply(toUserReply(session.account));
  },
  "DELETE /account/mfa/authenticators/totp": (_, session) => {
    secondFactor.deleteAuthenticator(session);
    return { status: 204, body: {} };
  },
  "POST /account/mfa/recovery-codes": (_, session) =>
    reply(secondFactor.createRecoveryCodes(session), 201),
  "PATCH /account/mfa/recovery-codes": (_, session) =>
    reply(secondFactor.renewRecoveryCodes(session)),
  "POST /account/targets/push": ({ backend, body }, session) => {
    const id = readText(body, "targetId");
    if (backend.targets.has(id)) {
      throw new Refusal(409, "user_target_already_exists", "There is such a target.");
    }
    const identifier = readText(body, "identifier");
    // The target belongs to the session, which is how signOut finds it. It starts with no topics.
    backend.targets.set(id, { session, identifier, topics: new Set() });
    return reply({ $id: id }, 201);
  },
  "PUT /account/targets/:id/push": (call, session) => {
    const target = findTarget(call, session);
    // Changes the identifier in place, so the phone keeps its topics and its session.
    target.identifier = readText(call.body, "identifier");
    return reply({ $id: call.ids[0] });
  },
  "DELETE /account/targets/:id/push": (call, session) => {
    // Called for its refusal alone: it throws unless the phone belongs to the caller's account.
    findTarget(call, session);
    call.backend.targets.delete(`${call.ids[0]}`);
    return { status: 204, body: {} };
  },
};

function route(backend: Backend, request: BackendRequest): BackendReply {
  // An id that is not in the map, for example after signOut, counts the same as no cookie.
  const session = backend.sessions.get(request.sessionId ?? "") ?? null;
  // Must come before the check for completeness, since a session that lacks its second factor
  // needs these routes to pass a challenge or to sign out.
  const answerSession = findRoute(routesForSessions, backend, request);
  if (answerSession) return answerSession(signedIn(session));

  // Stops an incomplete session even from the routes for everyone, and gives it 401 instead of 404
  // for an unknown path.
  if (session && !secondFactor.isWhole(session)) {
    throw new Refusal(401, "user_more_factors_required", "The session needs another factor.");
  }
  const answerEveryone = findRoute(routesForEveryone, backend, request);
  if (answerEveryone) return answerEveryone(session);
  const answerAccount = findRoute(routesForAccounts, backend, request);
  if (answerAccount) return answerAccount(signedIn(session));
  throw new Refusal(404, "general_route_not_found", "There is no such route.");
}

function findRoute<Caller>(
  routes: Record<string, Handler<Caller>>,
  backend: Backend,
  request: BackendRequest,
): ((session: Caller) => BackendReply) | null {
  for (const [name, handle] of Object.entries(routes)) {
    // "PUT /account/targets/:id/push" becomes "^PUT /account/targets/([^/]+)/push$", so the path
    // "/account/targets/abc/push" gives the ids ["abc"]. The anchors keep "/account" from matching
    // "/account/prefs".
    const pattern = new RegExp(`^${name.replaceAll(":id", "([^/]+)")}$`);
    const match = pattern.exec(`${request.method} ${request.path}`);
    if (!match) continue;
    // Decoding after the match keeps an encoded slash within one id: "a%2Fb" is matched as one
    // part and becomes "a/b".
    const ids = match.slice(1).map(decodeURIComponent);
    // Returns the call instead of making it, so that route can first check whether the session
    // suits the table.
    return (session) => handle({ ...request, backend, ids }, session);
  }
  return null;
}

function signedIn(session: Session | null): Session {
  if (session) return session;
  throw new Refusal(401, "general_unauthorized_scope", "Nobody is signed in.");
}

function reply(body: object, status = 200): BackendReply {
  return { status, body };
}

/** A function that fails has been run all the same. */
function execute(run: () => { status: number; body: object }): BackendReply {
  // The reply is 201 either way, and the function's own status travels inside: a 404 from a
  // function arrives as responseStatusCode 404. Serialising within the try makes a body that
  // cannot become JSON a failed run as well.
  try {
    const { status, body } = run();
    const responseBody = JSON.stringify(body);
    return reply(
      { status: "completed", responseStatusCode: status, responseBody, errors: "" },
      201,
    );
  } catch (error) {
    const errors = String(error);
    return reply({ status: "failed", responseStatusCode: 500, responseBody: "", errors }, 201);
  }
}

function findTarget({ backend, ids }: Call, session: Session): Target {
  const target = backend.targets.get(`${ids[0]}`);
  // Compares accounts, so another session of the same account may change the phone. An unknown id
  // gives undefined, which also differs, and so ends in the same 404.
  if (target?.session.account !== session.account) {
    throw new Refusal(404, "user_target_not_found", "There is no such target.");
  }
  return target;
}

function refuseSecondSession(session: Session | null) {
  if (session) {
    throw new Refusal(401, "user_session_already_exists", "There is an active session.");
  }
}
