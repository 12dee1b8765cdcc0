using Korvat.Core;
using Stage;

namespace Talvo;

/// <summary>
/// Sends one request at a time. Responses contain absolute amounts, so they must arrive in the order of the changes on the server.
/// </summary>
internal sealed class RequestQueue : IService
{
    private Task _last = Task.CompletedTask;

    public void Initialize() { }

    /// <summary>Waits for the responses to all earlier requests, then sends this one.</summary>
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
