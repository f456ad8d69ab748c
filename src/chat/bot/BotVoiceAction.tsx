import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { log, logError } from '@/core/log';
import { colors } from '@/core/theme';
import { Icon } from '@/core/widgets/Icon';
import { IconButton } from '@/core/widgets/IconButton';
import { useSpeechRecogniser } from '@/platform/speech/recogniser';
import { speak } from '@/platform/speech/speak';
import { settings } from '@/settings';
import { ChatGalleryActions, type ChatGalleryActionsProps } from '../view/ChatGalleryActions';
import { type AgentResponse, agentLanguage, configureAgent } from './agent';

interface BotVoiceActionProps extends Pick<ChatGalleryActionsProps, 'onSend' | 'icon' | 'containerStyle'> {
  /** Receives the recognised question. */
  onSendBack?: (question: string) => void;
  /** Receives the agent's reply. */
  onGetBack?: (reply: string) => void;
}

const configureVoiceAgent = () =>
  configureAgent(settings.agents.voice, {
    contexts: [{ name: 'deals', lifespan: 1, parameters: { name: 'Asha' } }],
    permanentContexts: [{ name: 'config', parameters: { access_token: settings.agents.voice.accessToken } }],
  });

const logFailure = (error: unknown) => logError(error, 'Voice agent');

const addIcon = () => <Icon name="add" size={30} color={colors.brand} />;

/** A composer action that puts a spoken question to the voice agent and speaks its reply. */
export function BotVoiceAction({ onSendBack, onGetBack, icon = addIcon, ...gallery }: BotVoiceActionProps) {
  const [agent] = useState(configureVoiceAgent);

  useEffect(() => {
    agent
      .eventQuery('WELCOME')
      .then(({ queryResult }) => log('Voice agent:', queryResult?.fulfillmentText), logFailure);
  }, [agent]);

  function handleResponse({ queryResult }: AgentResponse) {
    if (!queryResult?.queryText) return speak('No Search results, Please contact adminstrator');
    onGetBack?.(queryResult.fulfillmentText);
    speak(queryResult.fulfillmentText);
  }

  const { isListening, listen } = useSpeechRecogniser((question) => {
    agent.textQuery(question).then(handleResponse, logFailure);
    onSendBack?.(question);
  });

  return (
    <View style={styles.actions}>
      <ChatGalleryActions {...gallery} icon={icon} disabled />
      <IconButton
        icon="mic"
        label={isListening ? 'Listening' : 'Speak'}
        color={isListening ? colors.danger : colors.brand}
        onPress={() => listen(agentLanguage)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ actions: { flexDirection: 'row' } });
