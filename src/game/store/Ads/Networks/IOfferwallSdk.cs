namespace Talvo.Ads.Networks;

/// <summary>
/// An offerwall SDK with one placement. The desktop build has none, so <see cref="OfferwallAdNetwork"/> is not registered.
/// </summary>
public interface IOfferwallSdk
{
    /// <summary>The provider name reported to analytics.</summary>
    string Name { get; }
    bool IsContentReady { get; }
    bool IsContentAvailable { get; }

    /// <summary>Sets the listener, and connects unless the SDK is already connected.</summary>
    void Connect(IOfferwallListener listener);

    void SetUserId(string userId);

    void SetUserConsent(string consent);

    void CreatePlacement(string name);

    void RequestContent();

    void ShowContent();
}

public interface IOfferwallListener
{
    void OnConnected();

    void OnRequestFailed(string error);

    void OnContentDismissed();

    void OnVideoCompleted();

    void OnEarnedCurrency(string currency, int amount);
}
