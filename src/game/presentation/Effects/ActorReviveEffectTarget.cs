using Stage;

namespace Talvo.Effects;

/// <summary>On an agent's model: tells where the effect of a revive belongs.</summary>
public class ActorReviveEffectTarget : Script
{
    [Authored]
    internal Transform? _reviveEffectTarget;

    public Transform? ReviveEffectTarget => _reviveEffectTarget;
}
