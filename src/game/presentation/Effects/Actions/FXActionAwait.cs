using Stage;

namespace Talvo.Effects;

/// <summary>Does nothing but take time.</summary>
public class FXActionAwait : IFxAction
{
    [Authored]
    internal float _await;

    public override float Await => _await;

    public override void PlayAction(Transform? target) { }
}
