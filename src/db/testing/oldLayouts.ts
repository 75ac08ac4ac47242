/** Files as earlier versions left them, with a few rows. */

/** Food log, library and dishes; nothing is synced yet. */
export const firstLayout = `
  CREATE TABLE foods (id TEXT PRIMARY KEY, name TEXT);
  CREATE TABLE entries (
    id TEXT PRIMARY KEY NOT NULL, food_id TEXT, food_name TEXT NOT NULL, date TEXT NOT NULL,
    quantity REAL NOT NULL DEFAULT 1, kcal REAL NOT NULL, protein_g REAL NOT NULL DEFAULT 0,
    fat_g REAL NOT NULL DEFAULT 0, carbs_g REAL NOT NULL DEFAULT 0, minerals_json TEXT,
    vitamins_json TEXT, synced_at TEXT);
  CREATE TABLE profile (
    id INTEGER PRIMARY KEY NOT NULL DEFAULT 1, weight_kg REAL, height_cm REAL, age INTEGER,
    activity_level TEXT, updated_at TEXT);
  CREATE TABLE dishes (id TEXT PRIMARY KEY NOT NULL, name TEXT NOT NULL, created_at TEXT NOT NULL);
  CREATE TABLE dish_ingredients (
    id TEXT PRIMARY KEY NOT NULL, dish_id TEXT NOT NULL REFERENCES dishes(id) ON DELETE CASCADE,
    food_name TEXT NOT NULL, weight REAL NOT NULL, kcal_per_100 REAL NOT NULL,
    protein_per_100 REAL NOT NULL DEFAULT 0, fat_per_100 REAL NOT NULL DEFAULT 0,
    carbs_per_100 REAL NOT NULL DEFAULT 0, sort_order INTEGER NOT NULL DEFAULT 0);
  INSERT INTO entries (id, food_name, date, kcal, synced_at) VALUES
    ('synced', 'Rye bread', '2024-05-01', 240, '2024-05-01 10:00:00'),
    ('unsynced', 'Apple', '2024-05-01', 52, NULL);
  INSERT INTO profile (weight_kg, updated_at) VALUES (70, '2024-05-02 09:30:00');
  INSERT INTO dishes VALUES ('soup', 'Soup', '2024-05-03T08:00:00.000Z');
  INSERT INTO dish_ingredients (id, dish_id, food_name, weight, kcal_per_100)
    VALUES ('soup-ing-0', 'soup', 'Leek', 100, 61);
`;

/** Calendar, drafts and training plans, but no fuel plans; plans need weekly hours. */
export const layoutBeforeFuelPlans = `
  CREATE TABLE events (
    id TEXT PRIMARY KEY, user_id TEXT, source TEXT NOT NULL DEFAULT 'manual', intervals_id TEXT,
    name TEXT NOT NULL, date TEXT NOT NULL, priority TEXT, sport TEXT, distance_m INTEGER,
    is_race INTEGER NOT NULL DEFAULT 1, long_event INTEGER NOT NULL DEFAULT 0,
    dismissed_prompt INTEGER NOT NULL DEFAULT 0, updated_at TEXT, deleted_at TEXT,
    kind TEXT NOT NULL DEFAULT 'event');
  CREATE TABLE drafts (
    id TEXT PRIMARY KEY NOT NULL, kind TEXT NOT NULL CHECK (kind IN ('dish', 'entry')),
    target_id TEXT, payload TEXT NOT NULL, created_at TEXT NOT NULL, user_id TEXT, updated_at TEXT,
    deleted_at TEXT);
  CREATE INDEX idx_drafts_kind_target ON drafts (kind, target_id);
  CREATE TABLE training_plans (
    id TEXT PRIMARY KEY NOT NULL, target_kind TEXT NOT NULL CHECK (target_kind IN ('event', 'text')),
    target_event_id TEXT, target_text TEXT, level TEXT NOT NULL, hours_per_week REAL NOT NULL,
    start_date TEXT NOT NULL, event_date TEXT, total_weeks INTEGER,
    status TEXT NOT NULL DEFAULT 'active' CHECK (status IN ('active', 'ended')),
    current_week INTEGER NOT NULL DEFAULT 0, ended_at TEXT, attachments_json TEXT, reminder_id TEXT,
    user_id TEXT, updated_at TEXT, deleted_at TEXT);
  INSERT INTO drafts (id, kind, payload, created_at, updated_at) VALUES
    ('draft', 'entry', '{}', '2025-01-01T00:00:00.000Z', '2025-01-01T00:00:00.000Z');
  INSERT INTO training_plans (id, target_kind, level, hours_per_week, start_date)
    VALUES ('plan', 'text', 'beginner', 6, '2025-01-06');
`;
