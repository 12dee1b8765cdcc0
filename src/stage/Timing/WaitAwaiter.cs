using System.Runtime.CompilerServices;

namespace Stage;

/// <summary>Lets async methods await a <see cref="Wait"/> or an <see cref="Operation"/>.</summary>
public readonly struct WaitAwaiter : INotifyCompletion
{
    private readonly Wait _wait;

    internal WaitAwaiter(Wait wait) => _wait = wait;

    /// <summary>Only a condition can be complete without waiting.</summary>
    public bool IsCompleted => MainThread.IsCurrent && _wait.IsOver(Clock.FrameCount, 0);

    public void GetResult() => _wait.ThrowIfFailed();

    public void OnCompleted(Action continuation)
    {
        if (MainThread.IsCurrent)
            Waiters.Add(new(_wait, continuation));
        else
            MainThread.Post(Begin(_wait, continuation));
    }

    private static Action Begin(Wait wait, Action continuation) => () => Waiters.Add(new(wait, continuation));
}
