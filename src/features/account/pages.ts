import { comingSoon } from '@/core/ui/pages';

type Heading = {
  /** What opens after the login. */
  target?: string;
  /** The shop, seller or post that the user was heading for. */
  pendingItem?: string;
};

export const accountPages = {
  CustomerLoginPage: comingSoon<Heading>(),
  KelmLoginPage: comingSoon<Heading>(),
  AgentLoginPage: comingSoon<{ target?: string }>(),
  AppRegisterPage: comingSoon<Heading>(),
  KelmRegisterPage: comingSoon<Heading>(),
  ProfilePage: comingSoon(),
  ContactRequestForm: comingSoon(),
  ServiceRequestForm: comingSoon<{ serviceId?: string }>(),
};
