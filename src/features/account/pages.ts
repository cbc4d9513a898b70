import { member, page } from '@/core/navigation/pages';
import { comingSoon } from '@/core/ui/pages';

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

  ProfilePage: comingSoon(),
  ContactRequestForm: comingSoon(),
  ServiceRequestForm: comingSoon<{ serviceId?: string }>(),
};
