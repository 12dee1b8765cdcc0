namespace Talvo.Ads.Networks;

/// <summary>An ad-mediation SDK. It calls its listener on the main thread.</summary>
public interface IMediationSdk
{
    /// <summary>The provider name reported to analytics.</summary>
    string Name { get; }

    void Init(IMediationListener listener, string userId, bool isChildDirected);

    void LoadInterstitial();

    bool IsReady(AdType adType);

    /// <summary>Whether the placement has reached its frequency limit.</summary>
    bool IsCapped(AdType adType, string placement);

    /// <param name="placement">Null or empty for the default placement.</param>
    void Show(AdType adType, string? placement);

    void SetConsent(bool consent);

    void OnApplicationPause(bool pause);
}

public interface IMediationListener
{
    void OnRewardedVideoOpened();

    void OnRewardedVideoEnded();

    void OnRewardedVideoRewarded(string placement);

    void OnOfferwallCredited();

    void OnClosed(AdType adType);

    void OnShowFailed(AdType adType, int code, string description);

    void OnInterstitialLoadFailed(int code, string description);
}
