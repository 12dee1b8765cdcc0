using Korvat.Core;
using Stage;

namespace Talvo;

/// <summary>
/// Sends one request at a time. Responses contain new amounts, not differences, so they must arrive in the order in which the server made
/// the changes.
/// </summary>
internal sealed class RequestQueue : IService
{
    private Task _last = Task.CompletedTask;

    public void Initialize() { }

    /// <summary>Sends a request as soon as all earlier ones have their responses.</summary>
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
