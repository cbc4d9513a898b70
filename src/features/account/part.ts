import { member } from '@/core/navigation/pages';
import AboutUsPage from './AboutUsPage';
import AgentRegisterPage from './AgentRegisterPage';
import ChangePasswordPage from './ChangePasswordPage';
import CityPickerPage from './CityPickerPage';
import CodePage from './CodePage';
import ContactFormPage from './ContactFormPage';
import CustomerServicePage from './CustomerServicePage';
import EditProfilePage from './EditProfilePage';
import ForgotPasswordPage from './ForgotPasswordPage';
import LoginPage from './LoginPage';
import ProfilePage from './ProfilePage';
import RegisterPage from './RegisterPage';
import ResetPasswordPage from './ResetPasswordPage';
import ServiceRequestForm from './ServiceRequestForm';
import SettingsLanguagePage from './SettingsLanguagePage';
import SettingsPage from './SettingsPage';
import sitePages from './sitePages';

export default {
  CustomerLoginPage: member(LoginPage, { brand: 'tovalin' }),
  KelmLoginPage: member(LoginPage, { brand: 'kelm' }),
  AgentLoginPage: member(LoginPage, { brand: 'agent' }),
  WalletLoginPage: member(LoginPage, { brand: 'wallet' }),
  AppRegisterPage: member(RegisterPage, { brand: 'tovalin' }),
  KelmRegisterPage: member(RegisterPage, { brand: 'kelm' }),
  AgentRegisterPage,
  OtpPage: member(CodePage, { entrance: 'customer' }),
  AgentTwoStepLoginPage: member(CodePage, { entrance: 'agent' }),
  ForgotPasswordPage,
  ResetPasswordPage,
  CityPickerPage,

  ProfilePage,
  EditProfilePage,
  ChangePasswordPage: member(ChangePasswordPage, { account: 'customer' }),
  AgentChangePasswordPage: member(ChangePasswordPage, { account: 'agent' }),

  TovalinSettingsPage: member(SettingsPage, { brand: 'tovalin' }),
  KelmSettingsPage: member(SettingsPage, { brand: 'kelm' }),
  SettingsLanguagePage,
  CustomerServicePage,
  AboutUsPage,
  ...sitePages,

  TovalinContactUsPage: member(ContactFormPage, { form: 'tovalinContact' }),
  TovalinSuggestionPage: member(ContactFormPage, { form: 'tovalinSuggestion' }),
  TovalinServiceRequestPage: member(ContactFormPage, { form: 'tovalinRequest' }),
  KelmContactUsPage: member(ContactFormPage, { form: 'kelmContact' }),
  KelmSuggestionPage: member(ContactFormPage, { form: 'kelmSuggestion' }),
  ContactRequestForm: member(ContactFormPage, { form: 'kelmRequest' }),
  ServiceRequestForm,
};
