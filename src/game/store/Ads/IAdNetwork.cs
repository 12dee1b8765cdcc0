namespace Talvo.Ads;

/// <summary>Adapts one advertising SDK to the <see cref="AdService"/>.</summary>
public interface IAdNetwork
{
    /// <summary>The provider name reported to analytics.</summary>
    string Name { get; }

    void Init();

    /// <summary>Preloads an ad of the type.</summary>
    void Cache(AdType adType);

    /// <param name="placement">Null or empty for any placement.</param>
    bool IsAvailable(AdType adType, string? placement);

    Task<AdState> Show(AdType adType, string? placement);

    void SetConsent(bool consent);

    void OnFocusChange(bool pause);
}
