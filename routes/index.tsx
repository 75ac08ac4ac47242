import { Text, View } from "react-native";

export default function IndexRoute() {
  return (
    <View className="flex-1 items-center justify-center bg-white dark:bg-black">
      <Text className="text-lg font-semibold text-black dark:text-white">Fenmora</Text>
    </View>
  );
}
