using Stage;

namespace Talvo.Ads.Networks;

/// <summary>Turns an SDK's callbacks into the result of one show at a time. The first callback that completes the show decides.</summary>
internal sealed class PendingShow
{
    private Completion<AdState>? _completion;

    public bool IsPending => _completion != null;

    /// <param name="start">Starts the ad in the SDK.</param>
    public async Task<AdState> Run(Action start)
    {
        _completion = new();
        try
        {
            start();
            return await _completion.Task;
        }
        finally
        {
            _completion = null;
        }
    }

    public void Complete(AdState state) => _completion?.TrySet(state);
}
