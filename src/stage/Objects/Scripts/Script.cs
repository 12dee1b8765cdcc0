namespace Stage;

/// <summary>
/// Base class for game components. Life cycle: <see cref="OnAwake"/> runs once, inside the call that first activates the object in a scene,
/// even if the script is disabled. <see cref="OnEnabled"/> follows in the same call after all scripts are awake, and on every later
/// activation. <see cref="OnStart"/> runs once in a later frame, before the first fixed, frame or trigger callback. <see
/// cref="OnDisabled"/> runs on every deactivation and before <see cref="OnDestroyed"/>, which runs once if the script was ever awakened.
/// Parents are called before children; siblings and components in their order.
/// </summary>
public abstract partial class Script : Component
{
    protected virtual void OnAwake() { }

    protected virtual void OnEnabled() { }

    protected virtual void OnStart() { }

    protected virtual void OnFixedStep() { }

    protected virtual void OnFrame() { }

    protected virtual void OnLateFrame() { }

    protected virtual void OnDisabled() { }

    protected virtual void OnDestroyed() { }

    /// <summary>Called right after <see cref="OnStart"/> with the current state, then on every change.</summary>
    protected virtual void OnFocusChanged(bool hasFocus) { }

    /// <summary>Called when the program quits, before anything is destroyed.</summary>
    protected virtual void OnQuit() { }

    protected virtual void OnTriggerEnter(Collider other) { }

    protected virtual void OnTriggerStay(Collider other) { }

    protected virtual void OnTriggerExit(Collider other) { }

    /// <summary>Called on a camera's object before culling.</summary>
    protected virtual void OnBeforeCull() { }

    /// <summary>Called on a camera's object before rendering.</summary>
    protected virtual void OnBeforeRender() { }

    /// <summary>Called on a camera's object after rendering.</summary>
    protected virtual void OnAfterRender() { }
}
