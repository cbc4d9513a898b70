import { member, page, pagesIn } from '@/core/navigation/pages';

export const accountPages = {
  CustomerLoginPage: member(() => import('./LoginPage'), { brand: 'tovalin' }),
  KelmLoginPage: member(() => import('./LoginPage'), { brand: 'kelm' }),
  AgentLoginPage: member(() => import('./LoginPage'), { brand: 'agent' }),
  WalletLoginPage: member(() => import('./LoginPage'), { brand: 'wallet' }),
  AppRegisterPage: member(() => import('./RegisterPage'), { brand: 'tovalin' }),
  KelmRegisterPage: member(() => import('./RegisterPage'), { brand: 'kelm' }),
  AgentRegisterPage: page(() => import('./AgentRegisterPage')),
  OtpPage: member(() => import('./CodePage'), { entrance: 'customer' }),
  AgentTwoStepLoginPage: member(() => import('./CodePage'), { entrance: 'agent' }),
  ForgotPasswordPage: page(() => import('./ForgotPasswordPage')),
  ResetPasswordPage: page(() => import('./ResetPasswordPage')),
  CityPickerPage: page(() => import('./CityPickerPage')),

  ProfilePage: page(() => import('./ProfilePage')),
  EditProfilePage: page(() => import('./EditProfilePage')),
  ChangePasswordPage: member(() => import('./ChangePasswordPage'), { account: 'customer' }),
  AgentChangePasswordPage: member(() => import('./ChangePasswordPage'), { account: 'agent' }),

  TovalinSettingsPage: member(() => import('./SettingsPage'), { brand: 'tovalin' }),
  KelmSettingsPage: member(() => import('./SettingsPage'), { brand: 'kelm' }),
  SettingsLanguagePage: page(() => import('./SettingsLanguagePage')),
  CustomerServicePage: page(() => import('./CustomerServicePage')),
  AboutUsPage: page(() => import('./AboutUsPage')),
  ...pagesIn(
    () => import('./sitePages'),
    [
      'FuelQualityBlogPage',
      'BenefitFineWebPage',
      'TermsWebPage',
      'TovalinBenefitWebView',
      'TovalinTermsWebView',
      'TovalinPrivacyPolicyWebView',
    ],
  ),

  TovalinContactUsPage: member(() => import('./ContactFormPage'), { form: 'tovalinContact' }),
  TovalinSuggestionPage: member(() => import('./ContactFormPage'), { form: 'tovalinSuggestion' }),
  TovalinServiceRequestPage: member(() => import('./ContactFormPage'), { form: 'tovalinRequest' }),
  KelmContactUsPage: member(() => import('./ContactFormPage'), { form: 'kelmContact' }),
  KelmSuggestionPage: member(() => import('./ContactFormPage'), { form: 'kelmSuggestion' }),
  ContactRequestForm: member(() => import('./ContactFormPage'), { form: 'kelmRequest' }),
  ServiceRequestForm: page(() => import('./ServiceRequestForm')),
};
