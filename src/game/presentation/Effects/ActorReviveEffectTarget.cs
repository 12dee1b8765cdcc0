using Stage;

namespace Talvo.Effects;

/// <summary>Marks where the revive effect is attached on an agent's model.</summary>
public class ActorReviveEffectTarget : Script
{
    [Authored]
    internal Transform? _reviveEffectTarget;

    public Transform? ReviveEffectTarget => _reviveEffectTarget;
}
