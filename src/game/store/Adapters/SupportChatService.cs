/*
 * Gathers build and player data in one dictionary and hands it to the support SDK. Initialize
 * fills in the build data and installs the SDK before a player is known; OnLoggedIn then adds the
 * player's data to the dictionary only. The SDK gets those values with the next ShowConversation
 * or ShowFAQ, which both send the metadata before they open their screen.
 */
using Korvat.Core;
using Stage;

namespace Talvo;

/// <summary>The customer-support chat SDK.</summary>
public interface ISupportChatSdk
{
    void Install(IReadOnlyDictionary<string, object?> metadata);

    void UpdateMetadata(IReadOnlyDictionary<string, object?> metadata);

    void ShowConversation(IReadOnlyDictionary<string, object?> metadata);

    void ShowFAQ(IReadOnlyDictionary<string, object?> metadata);

    void RequestUnreadMessagesCount(bool isAsync);
}

/// <summary>Opens the support chat and the FAQ with the player's metadata.</summary>
/// <param name="sdk">Null on the desktop, where the calls only write a log line.</param>
public class SupportChatService(ISupportChatSdk? sdk = null) : IService
{
    private readonly Dictionary<string, object?> configMap = [];

    public void Initialize()
    {
        var build = ServiceLocator.Get<ClientInfoService>().GetBuildInfo();
        // Until login the key is present with a null value; OnLoggedIn overwrites it.
        configMap["UserID"] = null;
        configMap["App Version"] = Application.Version;
        configMap["Client Version"] = build.buildIdString;
        configMap["Platform ID"] = Application.Platform;
        configMap["Balance Version"] = build.BalanceVersion;
        sdk?.Install(configMap);
    }

    public void OnLoggedIn()
    {
        var player = ServiceLocator.Get<UserService>().Me;
        configMap["UserID"] = player.ID;
        configMap["Age"] = player.Age;
        configMap["PlaysForDays"] = player.UserAge;
    }

    public void ShowConversation()
    {
        EngineLog.Write(nameof(ShowConversation));
        // Goes first so that data from a login since Install reaches the SDK before the
        // conversation opens.
        sdk?.UpdateMetadata(configMap);
        sdk?.ShowConversation(configMap);
    }

    public void ShowFAQ()
    {
        EngineLog.Write(nameof(ShowFAQ));
        sdk?.UpdateMetadata(configMap);
        sdk?.ShowFAQ(configMap);
    }

    public void RequestUnreadMessagesCount(bool isAsync)
    {
        EngineLog.Write(nameof(RequestUnreadMessagesCount));
        sdk?.RequestUnreadMessagesCount(isAsync);
    }

    public void SupportSessionEnded()
    {
        EngineLog.Write(nameof(SupportSessionEnded));
        sdk?.RequestUnreadMessagesCount(isAsync: true);
    }
}
