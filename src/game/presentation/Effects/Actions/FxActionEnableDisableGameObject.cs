/*
 * Switches an object to the authored state, at once or through a task that waits for the delay.
 * Reset and Destroy cancel a waiting change by clearing the flag that the task checks afterwards.
 */
using Korvat.Utils;
using Stage;

namespace Talvo.Effects;

/// <summary>Activates or deactivates an object. The delay is applied twice, and the second wait can be cancelled.</summary>
public class FxActionEnableDisableGameObject : IFxAction
{
    public SceneObject? gameObject;
    public bool stateToChange;
    private bool _running;

    public override void PlayAction(Transform? target)
    {
        if (delay > 0)
            TaskRunner.Run(ChangeLater());
        else
            Change(stateToChange);
    }

    public override void Reset(bool force)
    {
        // The earlier state is not remembered: with stateToChange true, a forced reset leaves the
        // object inactive.
        if (force)
            Change(!stateToChange);
        _running = false;
    }

    public override void Destroy() => _running = false;

    private async Task ChangeLater()
    {
        _running = true;
        await Wait.Seconds(delay);
        if (_running)
            Change(stateToChange);
        _running = false;
    }

    private void Change(bool isActive)
    {
        if (gameObject.Exists())
            gameObject.IsActive = isActive;
    }
}
