/** Characters in a prompt; the attachments share theirs. */
export const MAX_ATTACHMENT_PROMPT_CHARS = 12000;
export const MAX_AVAILABILITY_PROMPT_CHARS = 600;
export const MAX_USER_NOTE_PROMPT_CHARS = 600;
export const MAX_EXTRA_INFO_PROMPT_CHARS = 1000;

export const MAX_B_EVENTS_IN_PROMPT = 10;
