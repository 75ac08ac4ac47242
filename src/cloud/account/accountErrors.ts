import { readServiceError } from "../appwrite";

const GENERIC_MESSAGE = "Something went wrong. Please check your connection and try again.";

/** Its message is ready to be shown. */
export class AppwriteAuthError extends Error {
  override name = "AppwriteAuthError";

  constructor(message = GENERIC_MESSAGE) {
    super(message);
  }
}

/** The service wants to see a code again before it touches the second factor. */
export class ChallengeRequiredError extends AppwriteAuthError {
  override name = "ChallengeRequiredError";
}

/** There is a session that still waits for its second factor. */
export class MfaRequiredError extends Error {
  override name = "MfaRequiredError";
}

export function toAuthError(error: unknown): AppwriteAuthError {
  const refusal = readServiceError(error);
  if (!refusal) return new AppwriteAuthError();
  const { code, type, message } = refusal;
  if (code === 401 && type === "user_invalid_credentials") {
    return new AppwriteAuthError("Invalid email or password.");
  }
  if (code === 409) return new AppwriteAuthError("An account with this email already exists.");
  if (type === "general_argument_invalid") {
    return new AppwriteAuthError("Please check your details and try again.");
  }
  if (type === "user_challenge_required") return new ChallengeRequiredError(message);
  return new AppwriteAuthError(message);
}
