#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public struct WaitAwaiter : INotifyCompletion
{
    public bool IsCompleted => true;

    public void GetResult() { }

    public void OnCompleted(Action a) { }
}
