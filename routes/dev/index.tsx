import { Text } from "react-native";

export default function DevRoute() {
  return <Text>dev pages</Text>;
}
