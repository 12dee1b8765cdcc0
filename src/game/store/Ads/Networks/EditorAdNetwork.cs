using Talvo.Definitions;

namespace Talvo.Ads.Networks;

/// <summary>A fake network for development. Ads succeed immediately, but energy videos run out after four availability checks.</summary>
public sealed class EditorAdNetwork : IAdNetwork
{
    private int _fakeLimit = 5;

    public string Name => "Editor";

    public void Init() { }

    public void Cache(AdType adType) { }

    public bool IsAvailable(AdType adType, string? placement) => placement != AdPlacements.ENERGY_REWARDED || --_fakeLimit > 0;

    public Task<AdState> Show(AdType adType, string? placement) =>
        Task.FromResult(placement == AdPlacements.ENERGY_REWARDED && _fakeLimit <= 0 ? AdState.NoAdsAvailable : AdState.Success);

    public void SetConsent(bool consent) { }

    public void OnFocusChange(bool pause) { }
}
