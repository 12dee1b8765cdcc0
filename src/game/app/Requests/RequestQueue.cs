using Korvat.Core;
using Stage;

namespace Talvo;

/// <summary>
/// Lets one game request be in progress at a time. Responses state new amounts, not differences, so they must arrive in the order in which
/// the server made the changes.
/// </summary>
internal sealed class RequestQueue : IService
{
    private Task _last = Task.CompletedTask;

    public void Initialize() { }

    /// <summary>Starts the request when all earlier ones have their responses.</summary>
    public async Task<T> Run<T>(Func<Task<T>> request)
    {
        var (previous, done) = (_last, new Completion());
        _last = done.Task;
        await previous;
        try
        {
            return await request();
        }
        finally
        {
            done.TrySet();
        }
    }
}
