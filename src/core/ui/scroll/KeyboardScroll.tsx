export {
  KeyboardAvoidingView as BesideKeyboard,
  KeyboardAwareScrollView as KeyboardScroll,
  KeyboardProvider,
  KeyboardStickyView as AboveKeyboard,
} from 'react-native-keyboard-controller';
