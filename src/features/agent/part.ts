import AgentHomePage from './AgentHomePage';

export default {
  AgentHomePage,
};
