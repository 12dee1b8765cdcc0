#pragma warning disable
using System.Runtime.CompilerServices;

namespace Stage;

public struct WaitAwaiter(object subject) : INotifyCompletion
{
    public bool IsCompleted => true;

    public void GetResult() { }

    public void OnCompleted(Action a) { }
}
