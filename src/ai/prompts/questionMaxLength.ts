/** The most characters of a question to an AI service. */
export const QUESTION_MAX_LENGTH = 500;
