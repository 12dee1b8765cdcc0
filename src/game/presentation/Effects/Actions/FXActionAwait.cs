using Stage;

namespace Talvo.Effects;

/// <summary>Only extends the duration of its event.</summary>
public class FXActionAwait : IFxAction
{
    [Authored]
    internal float _await;

    public override float Await => _await;

    public override void PlayAction(Transform? target) { }
}
