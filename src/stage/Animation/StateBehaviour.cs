#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public abstract class StateBehaviour
{
    public virtual void OnEnter(Animator animator) => throw null!;

    public virtual void OnUpdate(Animator animator) => throw null!;

    public virtual void OnExit(Animator animator) => throw null!;
}
