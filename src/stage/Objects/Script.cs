namespace Stage;

/// <summary>
/// The base of every component that a game writes. Its life:
/// <see cref="OnWake"/> once, inside the call that first makes its object active in a scene, also when it is not enabled;
/// <see cref="OnEnabled"/> in that same call after all wakes, and whenever it is shown or enabled again;
/// <see cref="OnStart"/> once, in a later frame, before its first fixed, frame or trigger call;
/// <see cref="OnDisabled"/> whenever it is hidden or disabled, and before <see cref="OnDestroyed"/>, which comes once if it ever woke.
/// In a tree the parent comes before the child, siblings and components in their order.
/// </summary>
public abstract partial class Script : Component
{
    protected virtual void OnWake() { }

    protected virtual void OnEnabled() { }

    protected virtual void OnStart() { }

    protected virtual void OnFixedStep() { }

    protected virtual void OnFrame() { }

    protected virtual void OnLateFrame() { }

    protected virtual void OnDisabled() { }

    protected virtual void OnDestroyed() { }

    /// <summary>Comes once right after <see cref="OnStart"/> with the present state, then at each change.</summary>
    protected virtual void OnFocusChanged(bool hasFocus) { }

    /// <summary>The program ends; everything is still there.</summary>
    protected virtual void OnQuit() { }

    protected virtual void OnTriggerEnter(Collider other) { }

    protected virtual void OnTriggerStay(Collider other) { }

    protected virtual void OnTriggerExit(Collider other) { }

    /// <summary>On the object of a camera: before it chooses what to draw.</summary>
    protected virtual void OnBeforeCull() { }

    /// <summary>On the object of a camera: before it draws.</summary>
    protected virtual void OnBeforeRender() { }

    /// <summary>On the object of a camera: after it has drawn.</summary>
    protected virtual void OnAfterRender() { }
}
