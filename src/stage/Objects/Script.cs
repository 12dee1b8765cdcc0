#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public abstract class Script : Component
{
    protected virtual void OnWake() => throw null!;

    protected virtual void OnEnabled() => throw null!;

    protected virtual void OnStart() => throw null!;

    protected virtual void OnFixedStep() => throw null!;

    protected virtual void OnFrame() => throw null!;

    protected virtual void OnLateFrame() => throw null!;

    protected virtual void OnDisabled() => throw null!;

    protected virtual void OnDestroyed() => throw null!;

    protected virtual void OnFocusChanged(bool hasFocus) => throw null!;

    protected virtual void OnQuit() => throw null!;

    protected virtual void OnTriggerEnter(Collider other) => throw null!;

    protected virtual void OnBeforeRender() => throw null!;

    public Routine StartRoutine(IEnumerator steps) => throw null!;

    public void StopRoutine(Routine? routine) => throw null!;

    public void StopAllRoutines() => throw null!;

    protected virtual void OnTriggerStay(Collider other) { }

    protected virtual void OnTriggerExit(Collider other) { }

    protected virtual void OnBeforeCull() { }

    protected virtual void OnAfterRender() { }
}
