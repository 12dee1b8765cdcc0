using Korvat.Core;
using Stage;
using Talvo.Data;

namespace Talvo;

/// <summary>Receives the callbacks of the support chat SDK, which finds it on the scene object of the same name.</summary>
public class SupportChatCallback : Script
{
    public static int UnReadMessageCount { get; private set; }

    public static int LastSavedMessageCount
    {
        get => Preferences.GetInt(PlayerPrefKeys.COUNT);
        set => Preferences.SetInt(PlayerPrefKeys.COUNT, value);
    }

    public void OnUnreadMessagesCount(string count)
    {
        UnReadMessageCount = LastSavedMessageCount = int.Parse(count);
        EngineLog.Write(count);
    }

    public void OnConversationEnded(string message) => ServiceLocator.Get<SupportChatService>().RequestUnreadMessagesCount(isAsync: true);

    public static class PlayerPrefKeys
    {
        public static string COUNT => EnvironmentPrefixGenerator.AddEnvironmentPrefix("HS_COUNT");
    }
}
