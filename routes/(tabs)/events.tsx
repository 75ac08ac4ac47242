export { EventsScreen as default } from "@/training/events/EventsScreen";
